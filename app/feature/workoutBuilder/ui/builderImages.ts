import { imageTable } from '@/ui/media/imageTable';

export const choiceImages = imageTable({
  selected: require('@/assets/images/choiceMarks/icAddedexer.png'),
  nonSelected: require('@/assets/images/choiceMarks/icAddexer.png'),
  nonSelectedDot: require('@/assets/images/choiceMarks/dot.png'),
  checkMark: require('@/assets/images/choiceMarks/checkmark.png'),
  checked: require('@/assets/images/choiceMarks/rectangle.png'),
});

export const barImages = imageTable({
  superset: require('./images/superset.png'),
  circuit: require('./images/circuit.png'),
  delete: require('./images/delete.png'),
  addRest: require('./images/addRest.png'),
  addExercise: require('./images/addExercise.png'),
});
