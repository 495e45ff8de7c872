import { imageTable } from './imageTable';

export const trainingPlanImages = imageTable({
  document: require('@/assets/images/trainingPlan/document.png'),
  more: require('@/assets/images/trainingPlan/more.png'),
  edit: require('@/assets/images/trainingPlan/edit.png'),
  showAll: require('@/assets/images/trainingPlan/showAll.png'),
  next: require('@/assets/images/trainingPlan/next.png'),
  check: require('@/assets/images/trainingPlan/check.png'),
  star: require('@/assets/images/trainingPlan/star.png'),
  import: require('@/assets/images/trainingPlan/import.png'),
  link: require('@/assets/images/trainingPlan/link.png'),
  program: require('@/assets/images/trainingPlan/program.png'),
  folder: require('@/assets/images/trainingPlan/folder.png'),
  trainingPhase: require('@/assets/images/trainingPlan/trainingPhase.png'),
  kettlebell: require('@/assets/images/trainingPlan/kettlebell.png'),
});
