import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { openBodyStats } from '@/feature/bodyStats/actions';
import { openCardio } from '@/feature/cardio/actions';
import { openComment } from '@/feature/comments/actions';
import { openSearchExercise } from '@/feature/exercises/searchActions';
import { openAllGoals } from '@/feature/goals/actions';
import { hasMessagesTab } from '@/feature/home/tabsModel';
import { openPmThread } from '@/feature/messenger/actions';
import { openNutrition } from '@/feature/nutrition/actions';
import { openPhoto } from '@/feature/photos/actions';
import { openProfile } from '@/feature/profile/actions';
import { offersExerciseLibrary, offersPublicProfile, offersWelcomeVideo } from '@/feature/settings/trainerMenu';
import { openProfileVideo, openWelcomeVideo } from '@/feature/trainerVideos/actions';
import { openNewGroupById } from '@/feature/userGroups/actions';
import { openDailyWorkout } from '@/feature/workout/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { mainScreenNav, openTab } from '@/navigation/tabs/actions';
import type { RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { getTarget, type Target, type TargetItem } from './model';

const FROM = 'notifCenter';

const OFFERS: Partial<Record<Target, (state: RootState) => boolean>> = {
  openExerciseLibrary: offersExerciseLibrary,
  openProfileVideo: offersPublicProfile,
  openWelcomeVideo: offersWelcomeVideo,
};

function openMessages(state: RootState): Action {
  if (!User.isTrainer(state)) return openTab('Messenger');
  const { routes = [], ...tabs } = state.mainScreenNav.trainer ?? { index: 0 };
  const index = routes.findIndex(({ routeName }) => routeName === 'Messenger');
  return index === -1 ? noOp() : mainScreenNav({ ...tabs, routes, index }, 'trainer');
}

/** Shows what an item is about, or says that only the web does. */
export function openTarget({ data }: TargetItem, state: RootState): Action[] {
  const { attachTo = 0, attachType = '', attachToUser, userGroupID = 0, clientID } = data;
  const workoutID = data.dailyWorkoutID ?? attachTo;
  const client = clientID ?? attachToUser;
  const owner = User.ownerOf(state, client);
  const workout = () => openDailyWorkout({ id: workoutID, clientID: client, qdUsageInfo: { from: FROM } });
  const comments = () => openComment({ attachTo, commentType: attachType, attachToUser: owner, status: 'tracked' });

  const target = getTarget(data, User.isTrainer(state));
  const isOffered = OFFERS[target]?.(state) ?? true;
  switch (isOffered ? target : 'none') {
    case 'openProfile':
      return [openProfile(clientID, undefined, undefined, FROM)];
    case 'openDailyWorkout':
      return [workout()];
    case 'openCardio':
      return [openCardio(workoutID, client)];
    case 'openExerciseLibrary':
      return [openSearchExercise()];
    case 'openProfileVideo':
      return [openProfileVideo()];
    case 'openWelcomeVideo':
      return [openWelcomeVideo()];
    case 'openCalendar':
      return [openTab('Calendar'), navigateBack()];
    case 'openTrainingPlan':
      return [openTab('Plans'), navigateBack()];
    case 'openMessage':
      return User.isTrainer(state) || hasMessagesTab(state) ? [openMessages(state), navigateBack()] : [openPmThread()];
    case 'openGroup':
      return [navigateBack(), openMessages(state), openNewGroupById(userGroupID)];
    case 'openDailyWorkoutComment':
      return [workout(), comments()];
    case 'openCardioComment':
      return [openCardio(workoutID, client), comments()];
    case 'openBodyStatsComment':
      return [openBodyStats({ id: attachTo, userID: owner }), comments()];
    case 'openProgressPhotoComment':
      // Its own day is that of the comment, not of the photo.
      return [openPhoto(attachTo, '', 'photo', owner), comments()];
    case 'openDailyNutritionComment':
      return [
        openNutrition({ id: attachTo, userID: client }),
        openComment({ attachTo, commentType: attachType, attachToUser: owner }),
      ];
    case 'openGoal':
      return [openAllGoals(clientID)];
    case 'openMfpAppScreen':
      return [navigateTo('MfpApp')];
    case 'none':
      return [showInfo('', dialogs.featureNotAvailable)];
  }
}
