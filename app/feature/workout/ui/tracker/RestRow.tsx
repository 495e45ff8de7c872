import { memo, use } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ExerciseImage } from '@/feature/exercises/ui/ExerciseImage';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { imageTable } from '@/ui/media/imageTable';
import { colors } from '@/ui/theme/colors';
import { createRest } from '../../editing';
import { previewImages } from '../preview/images';
import { RunningRest, useTrackerForm } from './form';
import { rowStyles } from './rowStyles';

const images = imageTable({
  start: require('../images/tracker/icTimer.png'),
  stop: require('../images/tracker/icStopWatch.png'),
});

interface Props {
  /** Unlike that of all other rests of the form. */
  id: string;
  seconds: number;
  /** The set that it follows, "Bench Press, set 2". Other rests are rows of the workout. */
  after?: string;
}

/** A rest, with its timer. */
export const RestRow = memo(function RestRow({ id, seconds, after }: Props) {
  const { type, toggleRest } = useTrackerForm();
  const running = use(RunningRest);
  const isOwn = running === id;
  const isBetweenSets = after !== undefined;
  const isInterval = type === 'workoutInterval';
  const time = formatIntervalTimeShort(seconds);
  return (
    <View style={[rowStyles.head, isBetweenSets && styles.pause, isOwn && styles.running]}>
      {isBetweenSets ? (
        <View style={styles.pauseIcon}>
          <Icon source={previewImages.inlineRest} color={isOwn ? colors.dark : colors.gray3} style={styles.icon} />
        </View>
      ) : (
        <ExerciseImage def={createRest(seconds)} />
      )}
      <Label style={[rowStyles.name, rowStyles.texts, isBetweenSets && !isOwn && rowStyles.target]}>
        {isInterval ? 'Rest' : `Rest for ${time}`}
      </Label>
      {isInterval && <Label style={rowStyles.name}>{time}</Label>}
      {!isInterval && (running === null || isOwn) && (
        <Touchable
          accessibilityLabel={`${isOwn ? 'Stop' : 'Start'} ${time} rest${isBetweenSets ? ` after ${after}` : ''}`}
          onPress={() => {
            Keyboard.dismiss();
            toggleRest(id, seconds);
          }}
          style={styles.timer}
        >
          <View style={[styles.button, isOwn && styles.stop]}>
            <Icon
              source={isOwn ? images.stop : images.start}
              color={isOwn ? colors.white : colors.lightBlue}
              style={styles.icon}
            />
            <Label style={[styles.text, isOwn && styles.stopText]}>{isOwn ? 'Stop' : 'Start'}</Label>
          </View>
        </Touchable>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // Keeps its texts in their columns, whether it runs or not.
  pause: { minHeight: 44, gap: 8, marginHorizontal: 8, paddingHorizontal: 8 },
  pauseIcon: { width: 56 },
  running: { borderRadius: 10, backgroundColor: colors.dashboardBg },
  timer: { minHeight: 44, justifyContent: 'center' },
  button: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 24, height: 24 },
  text: { fontSize: 16, color: colors.lightBlue },
  stop: { height: 36, paddingLeft: 8, paddingRight: 16, borderRadius: 18, backgroundColor: colors.dark },
  stopText: { color: colors.white },
});
