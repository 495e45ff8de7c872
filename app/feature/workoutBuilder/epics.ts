import { combineEpics } from '@/base/effects/epic';
import { exerciseSearchEpic } from './searchEpics';

export const workoutBuilderEpics = combineEpics(exerciseSearchEpic);
