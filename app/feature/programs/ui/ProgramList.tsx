import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { ScrollView, SectionList } from '@/ui/components/scrolling';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import type { MasterProgram } from '../model';

interface Programs {
  title: string;
  data: MasterProgram[];
  /** In place of the programs when there are none. */
  nullScreen: ReactElement;
}

interface Props {
  shared: Programs;
  mine: Programs;
  /** The chosen program. */
  selected?: number | null;
  /** Left free below the last row, for a button that floats there. */
  bottomSpace?: number;
  onSelect: (id: number) => void;
}

const Separator = () => <ListDivider offset={52} />;

/** Master programs, one of which can be chosen: those of others, then the trainer's own. */
export function ProgramList({ shared, mine, selected = null, bottomSpace = 0, onSelect }: Props) {
  const sections = [shared, mine];
  const isEmpty = sections.every(({ data }) => data.length === 0);
  if (isEmpty)
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {sections.map(({ title, nullScreen }) => (
          <View key={title} style={styles.part}>
            <ListSection title={title} />
            {nullScreen}
          </View>
        ))}
      </ScrollView>
    );
  return (
    <SectionList
      sections={sections}
      extraData={selected}
      contentContainerStyle={{ paddingBottom: bottomSpace }}
      keyExtractor={({ id }) => `programFilter_${id}`}
      renderSectionHeader={({ section }) => <ListSection title={section.title} />}
      renderItem={({ item: { id, name } }) => (
        <SelectableItem
          text={name}
          icon={trainingPlanImages.program}
          selected={id === selected}
          onPress={() => onSelect(id)}
        />
      )}
      ItemSeparatorComponent={Separator}
      renderSectionFooter={({ section }) =>
        section.data.length === 0 ? section.nullScreen : section === mine ? <Separator /> : <ListDivider />
      }
    />
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 }, part: { flex: 1 } });
