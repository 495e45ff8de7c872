import { map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { clearSearchData, insertSearchData, moveBuilderExercise } from './actions';
import { changeDefinitionEpic } from './definitionEpics';
import { openBuilderEpic } from './openEpics';
import { saveBuilderEpic } from './saveEpics';
import { exerciseSearchEpic } from './searchEpics';

const insertedEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(insertSearchData),
    mergeMap(() => [clearSearchData(), navigateBack()]),
  );

const movedEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(moveBuilderExercise),
    map(() => qdUsageThrowEvent('workoutBuilder.reorder')),
  );

export const workoutBuilderEpics = combineEpics(
  exerciseSearchEpic,
  openBuilderEpic,
  insertedEpic,
  movedEpic,
  saveBuilderEpic,
  changeDefinitionEpic,
);
