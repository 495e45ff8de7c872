import { map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { clearSearchData } from '@/feature/exercises/chooserActions';
import { insertSearchData, moveBuilderExercise } from './actions';
import { openBuilderEpic } from './openEpics';
import { saveBuilderEpic } from './saveEpics';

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

export const workoutBuilderEpics = combineEpics(openBuilderEpic, insertedEpic, movedEpic, saveBuilderEpic);
