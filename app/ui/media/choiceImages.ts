import { imageTable } from './imageTable';

export const choiceImages = imageTable({
  selected: require('@/assets/images/choiceMarks/icAddedexer.png'),
  nonSelected: require('@/assets/images/choiceMarks/icAddexer.png'),
  nonSelectedDot: require('@/assets/images/choiceMarks/dot.png'),
  checkMark: require('@/assets/images/choiceMarks/checkmark.png'),
  checked: require('@/assets/images/choiceMarks/rectangle.png'),
});
