import type { LocalNotification, NotificationPress, Push, ReceivedNotification } from './types';

type Listeners = Parameters<Push['configure']>[0];
let listeners: Listeners | undefined;
let onPress: ((press: NotificationPress) => void) | undefined;

/** What the phone shows and keeps; tests read it, and play the phone. */
export const tray = {
  badge: 0,
  /** How often the list was emptied. */
  cleared: 0,
  waiting: [] as LocalNotification[],
  /** Presses that were dealt with, by notification. */
  completed: new Map<string, boolean>(),
  register: (token: string) => listeners?.onRegister(token),
  receive: (notification: ReceivedNotification) => listeners?.onNotification(notification),
  press: (press: NotificationPress) => onPress?.(press),
  reset() {
    listeners = onPress = undefined;
    tray.badge = tray.cleared = 0;
    tray.waiting = [];
    tray.completed.clear();
  },
};

export const push: Push = {
  configure(given) {
    listeners = given;
  },
  onPress(listener) {
    onPress = listener;
  },
  complete: (notificationId, isSent = true) => void tray.completed.set(notificationId, isSent),
  schedule: (notification) => void tray.waiting.push(notification),
  cancel(isMeant) {
    tray.waiting = tray.waiting.filter(({ data, id }) => !isMeant(data, id));
  },
  clearTray() {
    tray.cleared++;
  },
  setBadge(count) {
    tray.badge = count;
  },
};
