import type { Operations } from '../call';
import { choice, number, page, Refusal, text } from '../fields';

export const userNotificationOperations: Operations = {
  'userNotification/getList': ({ data, body }) => {
    const isUnreadView = text(body, 'view', 'all') === 'unread';
    const found = data.notifications.list
      .filter(({ userID, status }) => userID === number(body, 'userid') && (!isUnreadView || status === 'unread'))
      .sort((first, second) => second.date.localeCompare(first.date));
    return { notifications: page(found, body), total: found.length };
  },
  'userNotification/setRead': ({ data, body }) => {
    for (const notification of data.notifications.list)
      if (notification.userID === number(body, 'userid')) notification.status = 'read';
  },
  'userNotification/setStatus': ({ data, body }) => {
    const notification = data.notifications.list.find(({ id }) => id === number(body, 'id'));
    if (!notification) throw new Refusal(404, 'This notification is gone');
    notification.status = choice('read', 'unread')(body, 'status');
  },
};
