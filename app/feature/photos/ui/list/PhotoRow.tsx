import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useClientID } from '@/navigation/useClientID';
import { Label } from '@/ui/components/Label';
import { SwipeRow } from '@/ui/components/swipeRow/SwipeRow';
import { FOCUS_INSIDE, Touchable } from '@/ui/components/Touchable';
import { CachedImage } from '@/ui/media/CachedImage';
import { photos as texts } from '@/ui/texts/body';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { deleteTrackedPhoto, openGalleryPhoto, takePhoto } from '../../actions';
import { POSES, type Pose, type ProgressPhotoSet } from '../../model';

function PhotoCell({ set, pose, onRemove }: { set: ProgressPhotoSet; pose: Pose; onRemove: () => void }) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const { date, displayDate, sources } = set;
  const id = set[pose];
  const name = texts.dialog[pose];
  return (
    <Touchable
      aria-label={id ? `${name}, ${displayDate}` : `Add ${name}, ${displayDate}`}
      accessibilityActions={[{ name: 'remove', label: `Delete ${displayDate}` }]}
      onAccessibilityAction={onRemove}
      onPress={() => dispatch(id ? openGalleryPhoto(id, date) : takePhoto({ userID, date, step: pose }))}
      style={[styles.cell, FOCUS_INSIDE]}
    >
      <View style={styles.photo}>
        {id > 0 && (
          <CachedImage source={sources[pose]} activityIndicatorColor={colors.lightBlue} style={styles.picture} />
        )}
      </View>
      <Label style={styles.label}>{id ? displayDate : 'Add'}</Label>
    </Touchable>
  );
}

/** The photos of a day, and room for those that are missing. */
export function PhotoRow({ item: set }: { item: ProgressPhotoSet }) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const remove = () => dispatch(deleteTrackedPhoto(set, userID));
  return (
    <SwipeRow actions={[{ label: moreMenu.delete, color: colors.red, onPress: remove }]}>
      <View style={styles.row}>
        {POSES.map((pose) => (
          <PhotoCell key={pose} set={set} pose={pose} onRemove={remove} />
        ))}
      </View>
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  cell: {
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.listSeparatorColor,
    overflow: 'hidden',
  },
  photo: { width: 80, height: 80, backgroundColor: colors.photoPlaceholder, overflow: 'hidden' },
  /** A square leaves out the legs, not the head. */
  picture: { width: '100%', aspectRatio: 3 / 4 },
  label: { paddingVertical: 6, fontSize: 13, color: colors.lightBlue },
});
