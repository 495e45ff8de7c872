import type { Operations } from '../call';
import { appointmentOperations } from './appointment';
import { bodystatsOperations } from './bodystats';
import { calendarOperations } from './calendar';
import { clientOperations } from './client';
import { communityOperations } from './community';
import { connectionOperations } from './connections';
import { dailyCardioOperations } from './dailyCardio';
import { dailyNutritionOperations } from './dailyNutrition';
import { dailyWorkoutOperations } from './dailyWorkout';
import { deviceOperations } from './device';
import { exerciseOperations } from './exercise';
import { fileOperations } from './file';
import { fmsOperations } from './fms';
import { goalOperations } from './goal';
import { graphOperations } from './graph';
import { groupOperations } from './group';
import { habitsOperations } from './habits';
import { healthDataOperations } from './healthData';
import { mealPlanOperations } from './mealPlan';
import { messageOperations } from './message';
import { officeOperations } from './office';
import { photosOperations } from './photos';
import { programOperations } from './program';
import { trainingPlanOperations } from './trainingPlan';
import { userOperations } from './user';
import { userGroupOperations } from './userGroup';
import { userNotificationOperations } from './userNotification';
import { workoutDefOperations } from './workoutDef';

/** One file a path family, or a few small ones together. Those that need no sign-in stand in signIn.ts. */
export const operations: Operations = {
  ...appointmentOperations,
  ...bodystatsOperations,
  ...calendarOperations,
  ...clientOperations,
  ...communityOperations,
  ...connectionOperations,
  ...dailyCardioOperations,
  ...dailyNutritionOperations,
  ...dailyWorkoutOperations,
  ...deviceOperations,
  ...exerciseOperations,
  ...fileOperations,
  ...fmsOperations,
  ...goalOperations,
  ...graphOperations,
  ...groupOperations,
  ...habitsOperations,
  ...healthDataOperations,
  ...mealPlanOperations,
  ...messageOperations,
  ...officeOperations,
  ...photosOperations,
  ...programOperations,
  ...trainingPlanOperations,
  ...userOperations,
  ...userGroupOperations,
  ...userNotificationOperations,
  ...workoutDefOperations,
};
