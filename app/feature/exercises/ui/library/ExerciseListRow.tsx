import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { LibraryExercise } from '@/api/workoutRecord';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { PickedImage } from '@/ui/media/PickedImage';
import { uploadIcons } from '@/ui/media/uploadIcons';
import { useAppSelector } from '@/ui/store';
import { ExerciseImage } from '../ExerciseImage';
import { openEditExercise } from '../../editorActions';
import { exerciseUploading } from '../../selectors';

/** An exercise of the library. While its new video is on the way, it shows that one's still. */
export function ExerciseListRow({ item }: { item: LibraryExercise }) {
  const dispatch = useDispatch();
  const upload = useAppSelector((state) => exerciseUploading(state, item.id));
  return (
    <ListTouchable accessibilityLabel={item.name} onPress={() => dispatch(openEditExercise(item.id))}>
      <ListItem size="medium">
        <View style={styles.row}>
          {upload ? (
            <PickedImage uri={upload.fileInfo.previewUri} style={styles.image} />
          ) : (
            <ExerciseImage def={item} />
          )}
          <View style={styles.name}>
            <ListTitle>{item.name}</ListTitle>
          </View>
          {upload && (
            <Image
              source={upload.failed ? uploadIcons.failed : uploadIcons.uploading}
              accessibilityLabel={upload.failed ? 'Upload failed' : 'Uploading'}
              style={styles.upload}
            />
          )}
        </View>
      </ListItem>
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 52, height: 40, borderRadius: 4 },
  name: { flex: 1 },
  upload: { width: 32, height: 22, resizeMode: 'contain' },
});
