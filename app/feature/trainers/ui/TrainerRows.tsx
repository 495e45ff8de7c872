import { StyleSheet, View } from 'react-native';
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
    iconComponent={
      <View style={styles.image}>
        <ProfileImage profileIconUrl={trainer.profileIconUrl} />
      </View>
    }
    selected={selected}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ image: { marginRight: 12 } });
