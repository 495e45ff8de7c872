import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedRows } from '@/base/pagedList/PagedRows';
import type { Id } from '@/feature/clients/filterModel';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Size } from '@/ui/components/list/ListItem';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import type { TrainerListEntry } from '../model';

interface Choice {
  trainer: TrainerListEntry;
  selected: boolean;
  onPress: () => void;
}

interface Props extends Omit<ComponentProps<typeof PagedRows<Choice>>, 'rows' | 'keyOf' | 'Row' | 'Separator'> {
  trainers: readonly TrainerListEntry[];
  chosen: Id | null | undefined;
  onChoose: (id: number) => void;
}

/** Trainers, one of whom can be chosen. */
export const TrainerRows = ({ trainers, chosen, onChoose, ...list }: Props) => (
  <PagedRows
    {...list}
    rows={trainers.map((trainer) => ({
      trainer,
      selected: trainer.id === chosen,
      onPress: () => onChoose(trainer.id),
    }))}
    keyOf={({ trainer }) => trainer.id}
    Row={Row}
    Separator={Separator}
  />
);

const Row = ({ item: { trainer, selected, onPress } }: { item: Choice }) => (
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

const Separator = () => <ListDivider offset={64} />;

const styles = StyleSheet.create({ image: { marginRight: 12 } });
