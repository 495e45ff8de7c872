import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { trainerNote } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { getFilteredNotes, resetNoteFilter, updateNoteFilter } from '../actions';
import { noteType } from '../model';

const texts = trainerNote.filter;
const TYPES = [
  { type: noteType.pinned, text: texts.pinned },
  { type: noteType.general, text: texts.general },
  { type: noteType.workout, text: texts.workouts },
];

/** Which notes are shown. */
export default function TrainerNoteFilter({ params: { id, attachTo, title } }: ScreenProps<'TrainerNoteFilter'>) {
  const dispatch = useDispatch();
  const selected = useAppSelector((state) => state.notes.filter[0] ?? '');
  const leave = () => {
    dispatch(getFilteredNotes(id, attachTo, selected));
    dispatch(navigateBack());
  };
  useBackButton(leave);
  return (
    <View style={styles.page}>
      <Header headerTitle={title} headerTitleReplaceable={false} headerLeft={<BackButton onPress={leave} />} />
      <ListSection
        title={texts.selectFilterType}
        action={{ text: texts.resetFilters, onPress: () => dispatch(resetNoteFilter()) }}
      />
      {TYPES.map(({ type, text }) => (
        <View key={type}>
          <SelectableItem
            size="settings"
            text={text}
            selected={type === selected}
            onPress={() => dispatch(updateNoteFilter([type]))}
          />
          <ListDivider />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
