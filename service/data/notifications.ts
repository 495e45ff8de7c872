import type { Account } from './accounts';
import type { Clock } from './clock';

export interface UserNotification {
  id: number;
  userID: number;
  /** "YYYY-MM-DD HH:mm:ss" in UTC. */
  date: string;
  title: string;
  message: string;
  status: 'read' | 'unread';
  /** What it points at. */
  data: { type: string; [name: string]: unknown };
}

/** What a push notification carries: the action record of the app. */
export interface Push {
  title: string;
  body: string;
  action: { action: string; [name: string]: unknown };
}

export function createNotifications(
  clock: Clock,
  newID: () => number,
  account: (id: number) => Account | undefined,
  tell: (event: object, userIDs: number[]) => void,
) {
  const list: UserNotification[] = [];
  /** User by push token. */
  const devices = new Map<string, number>();
  /** Devices that listen, with their push token. */
  const listeners = new Set<{ token: string; receive: (push: object) => void }>();

  const sendTo = (wanted: (token: string) => boolean, { title, body, action }: Push) => {
    const push = { message: { title, body }, data: { action: JSON.stringify(action) } };
    for (const { token, receive } of listeners) if (wanted(token)) receive(push);
  };

  return {
    list,
    devices,
    listeners,
    /** A new entry of the notification centre, whose bell then carries its mark. */
    add(userID: number, { minutesAgo = 0, ...notification }: Partial<UserNotification> & { minutesAgo?: number }) {
      const date = clock.stamp(minutesAgo);
      const filled = { title: '', message: '', status: 'unread' as const, data: { type: '' } };
      const added: UserNotification = { id: newID(), userID, date, ...filled, ...notification };
      list.push(added);
      const settings = account(userID)?.settings;
      if (settings && added.status === 'unread') settings.hasNewNotification = true;
      tell({ type: 'not.new' }, [userID]);
      return added;
    },
    push: (userID: number, push: Push) => sendTo((token) => devices.get(token) === userID, push),
    pushTo: (token: string, push: Push) => sendTo((candidate) => candidate === token, push),
  };
}
