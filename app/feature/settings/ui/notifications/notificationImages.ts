import { imageTable } from '@/ui/media/imageTable';

export const notificationImages = imageTable({
  groupNotification: require('../images/notifications/groupNotification.png'),
  newMessages: require('../images/notifications/newMessages.png'),
  newComments: require('../images/notifications/newComments.png'),
  clientHitGoal: require('../images/notifications/clientHitGoal.png'),
  clientsPersonalBest: require('../images/notifications/clientsPersonalBest.png'),
  clientsSubsequentWorkout: require('../images/notifications/clientsSubsequentWorkout.png'),
  paymentInformation: require('../images/notifications/paymentInformationTrainer.png'),
  zapierEvents: require('../images/notifications/zapierEvents.png'),
  testNotificationSystem: require('../images/notifications/testNotificationSystem.png'),
  dailyClientSummary: require('../images/notifications/dailyClientSummary.png'),
  weeklyClientSummary: require('../images/notifications/weeklyClientSummary.png'),
  growthResourcesAndUpdates: require('../images/notifications/growthResourcesAndUpdates.png'),
  trainerUpdatesMyAccount: require('../images/notifications/trainerUpdatesMyAccount.png'),
  reminders: require('../images/notifications/reminders.png'),
});
