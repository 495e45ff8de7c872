import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Size } from '@/ui/components/list/ListItem';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import type { TrainerListEntry } from '../model';

interface Props {
  trainer: TrainerListEntry;
  selected?: boolean;
  onPress?: () => void;
}

/** A trainer who can be chosen. */
export const TrainerFilterRow = ({ trainer, selected, onPress }: Props) => (
  <SelectableItem
    size={Size.Medium}
    text={`${trainer.firstName ?? ''} ${trainer.lastName ?? ''}`}
    iconComponent={<ProfileImage profileIconUrl={trainer.profileIconUrl} />}
    selected={selected}
    onPress={onPress}
  />
);
