import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { openComment } from '@/feature/comments/actions';
import { navigateBack } from '@/navigation/actions';
import { useIsOnTop } from '@/navigation/focusEvents';
import { sharing } from '@/platform/sharing';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { ImageCache } from '@/ui/media/imageCache';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { deletePhoto } from '../../actions';
import { findNearest, findPlace } from '../../gallery';
import { buildUri, busyPhotos, type Pose } from '../../model';
import { photoListOf, photoSetsOf } from '../../selectors';
import { GalleryHeader } from './GalleryHeader';
import { PhotoSlider } from './PhotoSlider';
import { mailPhoto, savePhoto, savePicture } from './savePhotos';
import { TiltHint } from './TiltHint';
import { useLandscape } from './useLandscape';

interface Props {
  /** The day on which it opens, or one photo's id. */
  date: string;
  id: number;
  userID: number;
}

/** The photos of one pose, day by day. On a phone that lies on its side two days stand beside each other. */
export function GalleryView({ date: openedDate, id, userID }: Props) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [isLandscape, turn] = useLandscape();
  const sets = useAppSelector((state) => photoSetsOf(state, userID, false));
  const { isComplete } = useAppSelector((state) => photoListOf(state, userID));
  const inProgress = useIsBusy(busyPhotos(userID));
  const frame = useRef<View>(null);
  const [isCaptured, setCaptured] = useState(false);
  const [measured, setMeasured] = useState(0);
  const width = measured || window.width;
  /** The days that show: the second one beside the first. */
  const [shown, setShown] = useState<{ pose: Pose; dates: [string, string] }>();
  const start = shown ? undefined : findPlace(sets, id, openedDate);
  if (start) setShown({ pose: start.pose, dates: [start.date, start.date] });
  const { pose, dates } = shown ?? { pose: 'front', dates: [openedDate, openedDate] };
  /** Photos were just added, and the list doesn't hold them yet: another day's must not stand in for them. */
  const isAwaited = !shown && inProgress;
  const set = isAwaited ? undefined : sets[findNearest(sets, dates[0])];
  const photoID = set?.[pose] ?? 0;

  const isOnTop = useIsOnTop();
  const isEmpty = sets.length === 0 && isComplete && !inProgress && isOnTop;
  const close = useEffectEvent(() => void dispatch(navigateBack()));
  useEffect(() => {
    if (isEmpty) close();
  }, [isEmpty]);

  const capture = async () => {
    setCaptured(true);
    // The arrows are gone with the next picture of the screen.
    await new Promise((resolve) => setTimeout(resolve, 50));
    const picture = frame.current ? sharing.capture(frame.current, 'jpg') : Promise.reject(new Error('Closed'));
    return picture.finally(() => setCaptured(false));
  };
  const findFile = () => (photoID > 0 ? ImageCache.pick(buildUri(userID, photoID, false)) : undefined);
  const showMenu = () =>
    buildActionSheet(
      [
        isLandscape
          ? { option: 'Download comparison', action: () => savePicture(capture) }
          : { option: 'Download photo', action: () => savePhoto(findFile()) },
        { option: 'Email', action: () => mailPhoto(findFile()) },
        {
          option: moreMenu.delete,
          action: () => commonAlerts.showDeleteAlert(() => dispatch(deletePhoto(photoID, userID))),
        },
        { option: moreMenu.cancel },
      ],
      showSheet,
    )();
  const days = isLandscape ? dates : dates.slice(0, 1);
  return (
    <View style={[styles.page, !isLandscape && { paddingBottom: insets.bottom }]}>
      <GalleryHeader
        pose={pose}
        onPosePick={(next) => setShown({ pose: next, dates })}
        onClose={() => dispatch(navigateBack())}
        onMenu={showMenu}
        openComment={() =>
          dispatch(
            openComment({ commentType: 'progressPhoto', attachTo: photoID, attachToUser: userID, status: 'tracked' }),
          )
        }
        showMenu={photoID > 0}
        numberOfComments={set?.numberOfComments[pose] ?? 0}
        isOverPhotos={isLandscape && window.width > window.height}
      />
      <View style={styles.photos} onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}>
        <View ref={frame} collapsable={false} style={styles.frame}>
          {set &&
            days.map((date, index) => (
              <PhotoSlider
                key={index}
                sets={sets}
                pose={pose}
                date={date}
                onTurn={(next) => setShown({ pose, dates: index === 0 ? [next, dates[1]] : [dates[0], next] })}
                width={width / days.length}
                isComplete={isComplete}
                isCaptured={isCaptured}
              />
            ))}
        </View>
        <TiltHint isLandscape={isLandscape} onPress={turn} />
        <LoadingOverlay inProgress={inProgress} type={Type.Media} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  photos: { flex: 1 },
  frame: { flex: 1, flexDirection: 'row', backgroundColor: colors.black },
});
