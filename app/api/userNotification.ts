import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

export interface NotificationItem {
  id: number;
  /** UTC. */
  date: string;
  title: string;
  message: string;
  status: 'read' | 'unread';
  /** What it is about, and so where it leads. */
  data: {
    type?: string;
    action?: string;
    attachType?: string;
    attachTo?: number;
    attachToUser?: number;
    userGroupID?: number;
    workoutType?: string;
    goalType?: string;
    clientID?: number;
    dailyWorkoutID?: number;
  };
}

const item = record<NotificationItem>({
  id: number,
  date: text,
  title: or<string>(text, ''),
  message: or<string>(text, ''),
  status: text,
  data: or(record<NotificationItem['data']>({}), {}),
});
const page = record<{ notifications: NotificationItem[]; total: number }>({
  notifications: listOf(item),
  total: or(number, 0),
});

/** The list behind the bell. */
export function createNotificationCenterService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getList$: (userid: number, view: 'all' | 'unread' = 'all', start?: number, count?: number) =>
      answer$('/userNotification/getList', { userid, view, start, count }, page),
    setRead$: (userid: number) => answer$('/userNotification/setRead', { userid }),
    setStatus$: (id: number, status: NotificationItem['status']) =>
      answer$('/userNotification/setStatus', { id, status }),
  };
}
