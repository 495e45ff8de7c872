import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { OpenMode } from '@/feature/profile/model';
import { LeaveProfile } from '@/feature/profile/ui/LeaveProfile';
import { FilterBadge } from '@/navigation/bar/Badge';
import { navbarImages } from '@/navigation/bar/barImages';
import { Header } from '@/navigation/bar/Header';
import { NavbarContainer, NavbarItem } from '@/navigation/bar/items';
import { APPBAR_HEIGHT } from '@/navigation/bar/measures';
import { useAppSelector } from '@/ui/store';
import { trainerNote } from '@/ui/texts/clients';
import { getSearchedNotes, openTrainerNoteFilter } from '../actions';
import { HeaderSearch } from './HeaderSearch';

interface Props {
  clientID: number;
  mode: OpenMode;
  /** What is searched for; null while nothing is. */
  text: string | null;
  onText: (text: string | null) => void;
  /** Absent where only a workout's own note can be added. */
  onAdd: (() => void) | undefined;
}

export function NoteHeader({ clientID, mode, text, onText, onAdd }: Props) {
  const dispatch = useDispatch();
  const filterCount = useAppSelector((state) => state.notes.filter.length);
  const search = (term: string) => dispatch(getSearchedNotes(clientID, null, term));
  if (text !== null) {
    return (
      <View>
        <Header />
        <View style={styles.search}>
          <HeaderSearch
            placeholder={trainerNote.search.placeholder}
            value={text}
            onChangeText={(term) => {
              onText(term);
              search(term);
            }}
            onCancel={() => {
              onText(null);
              search('');
            }}
          />
        </View>
      </View>
    );
  }
  return (
    <Header
      headerLeft={<LeaveProfile mode={mode} />}
      headerRight={
        <NavbarContainer>
          <NavbarItem icon={navbarImages.search} label="Search notes" onPress={() => onText('')} />
          {onAdd && <NavbarItem icon={navbarImages.addNote} label="Add a note" onPress={onAdd} />}
          <View>
            <NavbarItem
              icon={navbarImages.filter}
              label="Filter notes"
              onPress={() => dispatch(openTrainerNoteFilter(clientID))}
            />
            {filterCount > 0 && (
              <View style={styles.badge}>
                <FilterBadge count={filterCount} />
              </View>
            )}
          </View>
        </NavbarContainer>
      }
    />
  );
}

const styles = StyleSheet.create({
  search: { position: 'absolute', left: 12, right: 12, bottom: 0, height: APPBAR_HEIGHT },
  badge: { pointerEvents: 'none', position: 'absolute', top: 0, right: 4 },
});
