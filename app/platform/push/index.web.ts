import { device } from '../device';
import { os } from '../os';
import { tryToStore } from '../storage/index.web';
import type { LocalNotification, Push, ReceivedNotification } from './types';

/**
 * The browser plays a phone's tray. The local service sends the notifications; its page says whether the user presses
 * one. Those of the app itself lie in the browser's storage, where one can read which of them wait.
 */
const KEY = 'notifications.waiting';
/** Timers cannot wait longer, in milliseconds: what is later is armed when the app is started again. */
const LONGEST_WAIT = 2 ** 31 - 1;

const token = `browser-${device.deviceId}`;

interface Pushed {
  id: string;
  message: ReceivedNotification['message'];
  data: ReceivedNotification['data'];
  /** Absent: the user has the app open. */
  arrival?: 'background' | 'pressed';
  button?: string;
  userText?: string;
}

let listeners: Parameters<Push['configure']>[0] | undefined;
let hearPress: Parameters<Push['onPress']>[0] | undefined;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

let waiting = JSON.parse(localStorage.getItem(KEY) ?? '[]') as LocalNotification[];
function store(notifications: LocalNotification[]): void {
  waiting = notifications;
  tryToStore(KEY, JSON.stringify(waiting));
}

/**
 * What was planned meets the open app; what is posted at once is shown beside it, by the browser. Android shows both,
 * but for a timer, which has a sound of its own.
 */
function show({ id, title = '', message: body, date, soundName, data }: LocalNotification): void {
  const notification = { foreground: true, userInteraction: false, message: { title, body }, data };
  if (date) listeners?.onNotification(notification);
  const isShown = !date || (os === 'android' && !soundName);
  if (!isShown || !('Notification' in window)) return;
  new Notification(title, { body }).addEventListener('click', () =>
    hearPress?.({
      notificationId: id,
      button: null,
      userText: '',
      notification: { ...notification, foreground: false, userInteraction: true },
    }),
  );
}

const remove = (id: string) => {
  clearTimeout(timers.get(id));
  timers.delete(id);
  store(waiting.filter((notification) => notification.id !== id));
};

function arm(notification: LocalNotification): void {
  const { id, date } = notification;
  const delay = date ? new Date(date).getTime() - Date.now() : 0;
  if (delay > LONGEST_WAIT) return;
  const fire = () => {
    remove(id);
    show(notification);
  };
  timers.set(id, setTimeout(fire, delay));
}

/** Nobody saw what was due while the app was closed. */
store(waiting.filter(({ date }) => date && new Date(date).getTime() > Date.now()));
waiting.forEach(arm);

export const push: Push = {
  configure(given) {
    listeners = given;
    given.onRegister(token);
  },
  onPress(listener) {
    hearPress = listener;
    new EventSource(`/service/push?token=${token}`).addEventListener(
      'message',
      ({ data: text }: MessageEvent<string>) => {
        const { id, message, data, arrival, button = null, userText = '' } = JSON.parse(text) as Pushed;
        const userInteraction = arrival === 'pressed';
        const notification = { foreground: arrival === undefined, userInteraction, message, data };
        if (userInteraction) listener({ notificationId: id, button, userText, notification });
        else listeners?.onNotification(notification);
      },
    );
  },
  complete: () => undefined,
  schedule(notification) {
    store([...waiting, notification]);
    arm(notification);
  },
  cancel: (isMeant) => waiting.filter(({ data, id }) => isMeant(data, id)).forEach(({ id }) => remove(id)),
  clearTray: () => undefined,
  /** A browser shows no icon: the page's title carries the number. */
  setBadge(count) {
    document.title = document.title.replace(/^(\(\d+\) )?/, count > 0 ? `(${count}) ` : '');
  },
};
