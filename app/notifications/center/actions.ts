import { createAction } from '@reduxjs/toolkit';
import type { NotificationItem } from '@/api/userNotification';
import type { TargetItem, View } from './model';

export const openNotificationCenter = createAction('OPEN_NOTIFICATION_CENTER');
export const refreshNotificationCenter = createAction('REFRESH_NOTIFICATION_CENTER');
/** Loads the next page. */
export const extendNotificationCenter = createAction('EXTEND_NOTIFICATION_CENTER');
/** Marks all as read. */
export const setRead = createAction('SET_READ');
/** Opens what the item is about. */
export const switchIntoThread = createAction('SWITCH_INTO_THREAD', (item: TargetItem) => ({ payload: { item } }));
export const openNotificationFilterScreen = createAction('OPEN_NOTIFICATION_FILTER_SCREEN');
/** Shows the other list, and loads it. */
export const SetNotificationFilter = createAction('SET_NOTIFICATION_FILTER', (filter: View) => ({
  payload: { filter },
}));
/** Marks an item as read or as unread, here and on the server. */
export const toggleNotificationItemStatus = createAction('TOGGLE_NOTIFICATION_ITEM_STATUS', (id: number) => ({
  payload: { id },
}));

// What the effects store.

export const updateNotificationList = createAction(
  'UPDATE_NOTIFICATION_LIST',
  (notificationsList: NotificationItem[] = [], total = 0, append = false) => ({
    payload: { notificationsList, total, append },
  }),
);
export const saveNotificationFilter = createAction('SAVE_NOTIFICATION_FILTER', (filter: View) => ({
  payload: { filter },
}));
export const clearNotificationData = createAction('CLEAR_NOTIFICATION_DATA');
export const toggleItemStatus = createAction('TOGGLE_ITEM_STATUS', (id: number) => ({ payload: { id } }));
