import { createReducer, freeze } from '@reduxjs/toolkit';
import type { NotificationItem } from '@/api/userNotification';
import { appendPage } from '@/base/effects/appendPage';
import { notificationCenterStrings } from '@/ui/texts/activity';
import * as actions from './actions';
import { getNextStatus, PAGE_LENGTH, type View } from './model';

export interface NotificationCenterState {
  /** Of the view of all, and the server's count of them. */
  notifications: NotificationItem[];
  notificationsTotal: number;
  /** Of the view of the unread ones. */
  unreadNotifications: NotificationItem[];
  unreadNotificationsTotal: number;
  /** The view that is shown. */
  filter: View;
}

const initialState: NotificationCenterState = {
  notifications: [],
  notificationsTotal: 0,
  unreadNotifications: [],
  unreadNotificationsTotal: 0,
  filter: notificationCenterStrings.filter.default,
};

/** The first pages, for the list loads anew when it is opened. */
export const storedNotifications = ({
  notifications,
  unreadNotifications,
  ...others
}: NotificationCenterState): NotificationCenterState => ({
  ...others,
  notifications: notifications.slice(0, PAGE_LENGTH),
  unreadNotifications: unreadNotifications.slice(0, PAGE_LENGTH),
});

const listOf = ({ filter }: NotificationCenterState) =>
  filter === 'unread'
    ? ({ list: 'unreadNotifications', total: 'unreadNotificationsTotal' } as const)
    : ({ list: 'notifications', total: 'notificationsTotal' } as const);

export const notificationCenterReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.updateNotificationList, (state, { payload: { notificationsList, total, append } }) => {
      const shown = listOf(state);
      // Frozen by itself, or else the store freezes each part of each of its rows.
      state[shown.list] = append ? appendPage(state[shown.list], notificationsList) : freeze(notificationsList);
      state[shown.total] = total;
    })
    .addCase(actions.toggleItemStatus, (state, { payload: { id } }) => {
      if (state.filter === 'unread') {
        const left = state.unreadNotifications.filter((item) => item.id !== id);
        if (left.length < state.unreadNotifications.length) state.unreadNotificationsTotal -= 1;
        state.unreadNotifications = left;
        return;
      }
      const item = state.notifications.find((candidate) => candidate.id === id);
      if (item) item.status = getNextStatus(item.status);
    })
    .addCase(actions.saveNotificationFilter, (state, { payload }) => {
      state.filter = payload.filter;
    })
    .addCase(actions.clearNotificationData, (state) => {
      state.notifications = state.unreadNotifications = [];
      state.notificationsTotal = state.unreadNotificationsTotal = 0;
    }),
);
