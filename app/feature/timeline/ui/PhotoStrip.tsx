import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getPhotosByDate, openPhoto } from '@/feature/photos/actions';
import { POSES } from '@/feature/photos/model';
import { findPhotoDay } from '@/feature/photos/selectors';
import { PhotoThumbnail } from '@/feature/photos/ui/PhotoThumbnail';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';

/** The photos that a client has taken on a day. They are asked for when the strip first shows. */
export function PhotoStrip({ date, user }: { date: string; user: number }) {
  const dispatch = useDispatch();
  const day = useAppSelector((state) => findPhotoDay(state, user, date));
  const isMissing = day === undefined;
  useEffect(() => {
    if (isMissing) dispatch(getPhotosByDate(date, date, user));
  }, [dispatch, isMissing, date, user]);
  const taken = POSES.flatMap((pose) => (day?.[pose] ? [{ pose, id: day[pose] }] : []));
  if (taken.length === 0) return null;
  return (
    <View style={styles.strip}>
      {taken.map(({ pose, id }) => (
        <Touchable
          key={pose}
          aria-label={`${texts.dialog[pose]} photo`}
          onPress={() => dispatch(openPhoto(id, date, 'photo', user))}
          hitSlop={2}
          style={styles.photo}
        >
          <PhotoThumbnail id={id} userID={user} style={styles.picture} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 4, marginTop: 8 },
  photo: { width: 40, height: 40, backgroundColor: colors.photoPlaceholder, overflow: 'hidden' },
  /** A square leaves out the legs, not the head. */
  picture: { width: '100%', aspectRatio: 3 / 4 },
});
