import { combineEpics } from '@/base/effects/epic';
import { dayEpics } from './days';
import { openingEpics } from './opening';
import { planEpics } from './plans';
import { progressEpics } from './progress';
import { savingEpics } from './saving';

export const habitsEpic = combineEpics(openingEpics, savingEpics, dayEpics, planEpics, progressEpics);
