import type { Notification } from 'expo-notifications';
import type { NotificationData, ReceivedNotification } from './types';

function parse(text: unknown): NotificationData {
  try {
    return Object(JSON.parse(String(text)));
  } catch {
    return {};
  }
}

/** The service's own data: iOS hands them on as they are, Android puts the details of a message into a text. */
function dataOf({ content, trigger }: Notification['request']): NotificationData {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return content.data ?? {};
  const { payload, remoteMessage } = trigger as {
    payload?: NotificationData;
    remoteMessage?: { data: NotificationData };
  };
  if (payload) return payload;
  // A notification that Android itself has shown, and that started the app, has them in its content.
  const data = remoteMessage?.data ?? content.data ?? {};
  return { ...data, detail: parse(data.data).detail };
}

export const readNotification = ({ request }: Notification, isPressed: boolean): ReceivedNotification => ({
  foreground: !isPressed,
  userInteraction: isPressed,
  message: { title: request.content.title ?? '', body: request.content.body ?? '' },
  data: dataOf(request),
});
