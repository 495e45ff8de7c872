import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { crashReporter } from '../crashReporter';
import { os } from '../os';
import { storage } from '../storage';
import { readNotification } from './read';
import type { LocalNotification, Push } from './types';

/** A notification of such a kind carries the buttons below; the service names the kind in the notification. */
const KINDS_WITH_BUTTONS = ['msg.new', 'msg.reaction'];
/** Else an iPhone leaves the app in the back: nobody sees the thread, and a reply may be lost on its way. */
const options = { opensAppToForeground: true };
const BUTTONS: Notifications.NotificationAction[] = [
  { identifier: 'like', buttonTitle: 'Like', options },
  {
    identifier: 'reply',
    buttonTitle: 'Reply',
    textInput: { submitButtonTitle: 'Send', placeholder: 'Message' },
    options,
  },
  { identifier: 'view', buttonTitle: 'View', options },
];

/**
 * The app shows what comes while it is open in its own way, but for what it has just posted itself. On Android its
 * reminders lie in the tray as well, not its timers: those have a sound of their own, which the open app plays.
 */
function isShownInOpenApp({ trigger, content }: Notifications.NotificationRequest): boolean {
  if (trigger === null) return true;
  const isPlanned = 'type' in trigger && trigger.type !== 'push';
  return os === 'android' && isPlanned && content.sound !== 'custom';
}

Notifications.setNotificationHandler({
  handleNotification: ({ request }) => {
    const isShown = isShownInOpenApp(request);
    return Promise.resolve({
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    });
  },
});

let last: Promise<unknown> = Promise.resolve();
/** One after the other: cancelling reads what waits, and must not see what is scheduled after it. */
const enqueue = (step: () => Promise<unknown>) => {
  last = last.then(step).catch((error: unknown) => crashReporter.recordError(error));
};

/** Android ties a sound to a channel, not to a notification. */
async function channelFor(soundName: string | undefined): Promise<string> {
  const id = soundName ?? 'default';
  if (os === 'android')
    await Notifications.setNotificationChannelAsync(id, {
      name: soundName ? 'Timer' : 'Notifications',
      importance: Notifications.AndroidImportance.HIGH,
      sound: id,
    });
  return id;
}

async function schedule({ id, title, message, date, soundName, data }: LocalNotification): Promise<void> {
  const channelId = await channelFor(soundName);
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: { title, body: message, data, sound: soundName ?? true, badge: date ? 0 : undefined },
    trigger: date ? { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId } : null,
  });
}

async function readToken(): Promise<Notifications.DevicePushToken> {
  await channelFor(undefined);
  await Notifications.requestPermissionsAsync();
  return Notifications.getDevicePushTokenAsync();
}

/** Names the press that started the app. Android tells it again when the app restarts itself, whatever was pressed since. */
const STARTED_BY = 'push.heard';

let subscriptions: { remove: () => void }[] = [];

export const push: Push = {
  configure({ onRegister, onNotification }) {
    let known = '';
    // iOS tells the address that is asked for in both ways.
    const tell = ({ data }: Notifications.DevicePushToken) => {
      if (data === known) return;
      known = String(data);
      onRegister(known);
    };
    subscriptions.forEach((subscription) => subscription.remove());
    subscriptions = [
      Notifications.addPushTokenListener(tell),
      Notifications.addNotificationReceivedListener((notification) => {
        const received = readNotification(notification, false);
        onNotification({ ...received, foreground: AppState.currentState === 'active' });
      }),
    ];
    // Without a push service there is no address; the next start asks again.
    readToken()
      .then(tell)
      .catch((error: unknown) => crashReporter.recordError(error));
  },
  onPress(listener) {
    for (const kind of KINDS_WITH_BUTTONS) enqueue(() => Notifications.setNotificationCategoryAsync(kind, BUTTONS));
    const hear = (response: Notifications.NotificationResponse, isStart = false) => {
      const { notification, actionIdentifier, userText = '' } = response;
      // Kept by the phone until it is cleared, it would be heard again at the next start.
      Notifications.clearLastNotificationResponse();
      const press = `${notification.request.identifier} ${notification.date} ${actionIdentifier}`;
      if (press === storage.get(STARTED_BY)) return;
      if (isStart) storage.set(STARTED_BY, press);
      listener({
        notificationId: notification.request.identifier,
        button: actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER ? null : actionIdentifier,
        userText,
        notification: readNotification(notification, true),
      });
    };
    Notifications.addNotificationResponseReceivedListener(hear);
    const launch = Notifications.getLastNotificationResponse();
    if (launch) hear(launch, true);
  },
  complete(notificationId) {
    if (os === 'android') enqueue(() => Notifications.dismissNotificationAsync(notificationId));
  },

  schedule: (notification) => enqueue(() => schedule(notification)),
  cancel: (isMeant) =>
    enqueue(async () => {
      const waiting = await Notifications.getAllScheduledNotificationsAsync();
      const meant = waiting.filter(({ identifier, content }) => isMeant(content.data ?? {}, identifier));
      await Promise.all(meant.map(({ identifier }) => Notifications.cancelScheduledNotificationAsync(identifier)));
    }),
  clearTray: () => enqueue(() => Notifications.dismissAllNotificationsAsync()),
  setBadge: (count) => enqueue(() => Notifications.setBadgeCountAsync(count)),
};
