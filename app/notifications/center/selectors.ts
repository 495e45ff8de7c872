import type { RootState } from '@/root/types';

type Center = Pick<RootState, 'notificationCenterReducer'>;

export const shownView = ({ notificationCenterReducer }: Center) => notificationCenterReducer.filter;

/** What the chosen view shows. */
export const shownItems = ({ notificationCenterReducer: center }: Center) =>
  center.filter === 'unread' ? center.unreadNotifications : center.notifications;

/** The server's count of it. */
export const shownTotal = ({ notificationCenterReducer: center }: Center) =>
  center.filter === 'unread' ? center.unreadNotificationsTotal : center.notificationsTotal;
