import { memo } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ExerciseImage } from '@/feature/exercises/ui/ExerciseImage';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { MeasureView } from '@/ui/components/measure';
import { Touchable } from '@/ui/components/Touchable';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { imageTable } from '@/ui/media/imageTable';
import { targetWithDurationText } from '../../exerciseTexts';
import type { Placed } from '../../groups';
import { useTrackerForm } from './form';
import { rowStyles } from './rowStyles';

const images = imageTable({ options: require('../images/tracker/ic_options.png') });

interface Props extends Placed {
  isInGroup?: boolean;
  /** The hints point at its options. */
  isHinted: boolean;
}

/** The name of an exercise, what the trainer wants of it, and what else can be done with it. */
export const ExerciseHead = memo(function ExerciseHead({ isInGroup = false, isHinted, ...exercise }: Props) {
  const { def } = exercise;
  const { type, userAge, openDetails, showOptions, measureOptions } = useTrackerForm();
  const target = targetWithDurationText(type, def, isInGroup, userAge);
  return (
    <View style={rowStyles.head}>
      <Touchable
        onPress={() => {
          Keyboard.dismiss();
          openDetails(def.id);
        }}
        style={styles.button}
      >
        <ExerciseImage def={def} />
        <View style={rowStyles.texts}>
          <Label fontWeight="medium" style={rowStyles.name}>
            {def.name}
          </Label>
          {target !== '' && <Label style={rowStyles.target}>{target}</Label>}
        </View>
      </Touchable>
      {type === 'workoutInterval' ? (
        <Label style={rowStyles.name}>{formatIntervalTimeShort(def.intervalTime)}</Label>
      ) : (
        <MeasureView {...(isHinted && { onMeasure: measureOptions })}>
          <IconButton label={`Options for ${def.name}`} icon={images.options} onPress={() => showOptions(exercise)} />
        </MeasureView>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  button: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
