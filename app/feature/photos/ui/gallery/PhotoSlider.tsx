import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { useClientID } from '@/navigation/useClientID';
import { useAnimatedValue } from '@/ui/components/animate';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { Slides } from '@/ui/components/Slides';
import { CachedImage } from '@/ui/media/CachedImage';
import { imageTable } from '@/ui/media/imageTable';
import { PinchZoomView } from '@/ui/media/PinchZoomView';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { getPhotos, takePhoto } from '../../actions';
import { findNearest } from '../../gallery';
import type { PhotoImageSource, Pose, ProgressPhotoSet } from '../../model';
import { HINT_HEIGHT } from './TiltHint';

const photoSliderImages = imageTable({
  leftArrow: require('../images/leftArrow.png'),
  rightArrow: require('../images/rightArrow.png'),
});

/** Height of the band that names the day, in points. */
export const DATE_BAND = 44;

interface Props {
  /** The newest first; it stands at the right end. */
  sets: readonly ProgressPhotoSet[];
  pose: Pose;
  /** The day that shows, or else the nearest one. */
  date: string;
  onTurn: (date: string) => void;
  width: number;
  /** There are no older days. */
  isComplete: boolean;
  /** Leaves out what doesn't belong on a picture of it. */
  isCaptured: boolean;
}

/** The photos of one pose, day by day. */
export function PhotoSlider({ sets, pose, date, onTurn, width, isComplete, isCaptured }: Props) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const index = findNearest(sets, date);
  const position = useAnimatedValue(index);
  /** The photo that was made larger: a finger then moves it, not the slides. */
  const [enlarged, setEnlarged] = useState(0);
  const isFixed = enlarged > 0 && enlarged === sets[index]?.[pose];
  const turn = (to: number) => {
    const set = sets[to];
    if (set && !isFixed) onTurn(set.date);
  };

  const oldest = sets.at(-1)?.date;
  const isAtEnd = index === sets.length - 1;
  const extend = useEffectEvent(() => {
    if (oldest && isAtEnd && !isComplete) dispatch(getPhotos(userID, oldest));
  });
  useEffect(() => extend(), [oldest, isAtEnd]);

  const arrow = (to: number, label: string, icon: ImageSourcePropType, side: 'left' | 'right') =>
    sets[to] &&
    !isCaptured && (
      <View style={[styles.arrow, { [side]: 16 }]}>
        <IconButton label={label} icon={icon} color={colors.white} isOnPhoto onPress={() => turn(to)} />
      </View>
    );
  return (
    <View style={{ width }}>
      <Slides
        index={index}
        count={sets.length}
        width={width}
        isReversed
        isFixed={isFixed}
        onTurn={turn}
        onMove={(place) => position.setValue(place)}
        renderSlide={(at) => {
          const set = sets[at];
          if (!set) return null;
          const near = (value: number) =>
            position.interpolate({
              inputRange: [at - 1, at, at + 1],
              outputRange: [value, 1, value],
              extrapolate: 'clamp',
            });
          return (
            <Animated.View style={[styles.slide, { opacity: near(0.7), transform: [{ scale: near(0.94) }] }]}>
              {set[pose] > 0 ? (
                <PinchZoomView key={set[pose]} onScale={(isEnlarged) => setEnlarged(isEnlarged ? set[pose] : 0)}>
                  <Photo source={set.sources[pose]} name={`${texts.dialog[pose]}, ${set.fullDate}`} />
                </PinchZoomView>
              ) : (
                <View style={styles.missing}>
                  <NullScreen
                    type="noPhoto"
                    onRetry={() => dispatch(takePhoto({ userID, date: set.date, step: pose, singlePose: true }))}
                  />
                </View>
              )}
              <View style={styles.band}>
                <Label style={styles.date}>{set.fullDate}</Label>
              </View>
            </Animated.View>
          );
        }}
      />
      {arrow(index + 1, 'Older photo', photoSliderImages.leftArrow, 'left')}
      {arrow(index - 1, 'Newer photo', photoSliderImages.rightArrow, 'right')}
    </View>
  );
}

/** One that did not come can be asked for again. */
function Photo({ source, name }: { source: PhotoImageSource | undefined; name: string }) {
  const [hasFailed, setFailed] = useState(false);
  if (!hasFailed) {
    const fail = () => setFailed(true);
    return <CachedImage source={source} resizeMode="contain" aria-label={name} onError={fail} style={styles.photo} />;
  }
  return (
    <View style={[styles.missing, styles.photo]}>
      <NullScreen type="connection" onRetry={() => setFailed(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1 },
  photo: { width: '100%', height: '100%' },
  missing: { flex: 1, marginTop: DATE_BAND, marginBottom: HINT_HEIGHT, backgroundColor: colors.white },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: DATE_BAND,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: colors.photoWithOpacity,
  },
  date: {
    fontSize: 17,
    color: colors.white,
    textShadowColor: colors.black,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  arrow: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
});
