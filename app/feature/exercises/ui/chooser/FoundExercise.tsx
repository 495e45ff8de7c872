import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { useTheme } from '@/ui/theme/theme';
import { choiceImages } from '@/ui/media/choiceImages';
import { isExerciseChosen, selectFoundExercise } from '../../chooserSelectors';
import { openEditExercise } from '../../editorActions';
import { ExerciseImage } from '../ExerciseImage';
import { selectSearchExercise } from '../../chooserActions';

export interface Found {
  id: number;
  singleChoice: boolean;
}

/** The mark chooses it, the rest of the row shows more of it. */
export const FoundExercise = memo(({ id, singleChoice }: Found) => {
  const dispatch = useDispatch();
  const { accentColor } = useTheme();
  const exercise = useAppSelector((state) => selectFoundExercise(state, id));
  const isChosen = useAppSelector((state) => isExerciseChosen(state, id));
  if (!exercise) return null;
  const { name } = exercise;
  const [on, off] = singleChoice
    ? [choiceImages.checked, undefined]
    : [choiceImages.selected, choiceImages.nonSelected];
  const mark = isChosen ? on : off;
  return (
    <View>
      <ListTouchable accessibilityLabel={name} onPress={() => dispatch(openEditExercise(id, true, singleChoice))}>
        <ListItem size="large">
          <View style={styles.row}>
            <ExerciseImage def={exercise} />
            <ListTitle>{name}</ListTitle>
          </View>
        </ListItem>
      </ListTouchable>
      <Touchable
        role={singleChoice ? 'radio' : 'checkbox'}
        aria-checked={isChosen}
        accessibilityLabel={`Choose ${name}`}
        onPress={() => dispatch(selectSearchExercise(id, singleChoice))}
        style={styles.choice}
      >
        {mark && <Image source={mark} tintColor={accentColor} style={styles.mark} />}
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 44 },
  choice: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 60,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { width: 28, height: 28, resizeMode: 'contain' },
});
