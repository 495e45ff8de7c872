import { StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { findUploads } from '../uploadModel';
import { UploaderRow } from './UploaderRow';

/** The user's files that wait to be sent. */
export default function UploaderScreen() {
  const uploader = useAppSelector((state) => state.uploader);
  const userID = useAppSelector(User.signedInId);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: 'Uploading files', headerLeft: <BackButton /> })} />
      <FlatList
        data={findUploads(uploader, userID)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <UploaderRow item={item} />}
        ListEmptyComponent={<NullScreen type="noUploads" />}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white }, content: { flexGrow: 1 } });
