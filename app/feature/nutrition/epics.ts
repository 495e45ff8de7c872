import { combineEpics } from '@/base/effects/epic';
import { dailyNutritionEpic } from './dashboardEpic';
import { dayEpic } from './dayEpic';
import { nutritionGraphEpic } from './graphEpic';

export const nutritionEpic = combineEpics(dayEpic, nutritionGraphEpic, dailyNutritionEpic);
