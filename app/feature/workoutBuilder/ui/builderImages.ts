import { imageTable } from '@/ui/media/imageTable';

export const barImages = imageTable({
  superset: require('./images/superset.png'),
  circuit: require('./images/circuit.png'),
  delete: require('./images/delete.png'),
  addRest: require('./images/addRest.png'),
  addExercise: require('./images/addExercise.png'),
});
