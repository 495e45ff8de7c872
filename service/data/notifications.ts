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
  /** Of a message: what its buttons need. */
  detail?: { type: string; data: { threadID: number; [name: string]: unknown } };
}

/** How a notification reaches the app; without anything the user has it open. */
export interface Arrival {
  arrival?: 'background' | 'pressed';
  /** The button that was pressed: "like", "reply" with a text, or "view". */
  button?: string;
  userText?: string;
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
  /** A notification that was pressed while its app was closed starts the app with it. */
  const starting = new Map<string, object>();

  const sendTo = (tokens: string[], { title, body, action, detail }: Push, arrival: Arrival = {}) => {
    const data = { action: JSON.stringify(action), detail };
    const push = { id: String(newID()), message: { title, body }, data, ...arrival };
    for (const token of tokens) {
      const open = [...listeners].filter((listener) => listener.token === token);
      for (const { receive } of open) receive(push);
      if (open.length === 0 && arrival.arrival === 'pressed') starting.set(token, push);
    }
  };

  return {
    list,
    devices,
    /** Hears the notifications of a device until the given function is called. */
    listen(token: string, receive: (push: object) => void): () => void {
      const listener = { token, receive };
      listeners.add(listener);
      const first = starting.get(token);
      starting.delete(token);
      if (first) receive(first);
      return () => listeners.delete(listener);
    },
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
    push: (userID: number, push: Push, arrival?: Arrival) =>
      sendTo(
        [...devices].filter(([, owner]) => owner === userID).map(([token]) => token),
        push,
        arrival,
      ),
    pushTo: (token: string, push: Push) => sendTo([token], push),
  };
}
