import { StyleSheet, View } from 'react-native';
import { NavbarText } from '@/navigation/bar/items';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { trainerNote } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';

interface Props {
  placeholder?: string;
  value: string;
  onChangeText: (text: string) => void;
  onCancel: () => void;
}

/** A search field that takes the place of a bar's items. */
export const HeaderSearch = ({ placeholder = 'Search', value, onChangeText, onCancel }: Props) => (
  <View style={styles.row}>
    <View style={styles.field}>
      <SearchBar autoFocus placeholder={placeholder} value={value} onChangeText={onChangeText} />
    </View>
    <NavbarText text={trainerNote.search.cancel} onPress={onCancel} />
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: {
    flex: 1,
    height: 36,
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
});
