import type { Store } from 'redux';
import * as User from '@/base/account/selectors';
import { replyToMessage } from '@/feature/messenger/actions';
import { waitForRehydrate } from '@/lifecycle/actions';
import { selectedTab } from '@/navigation/tabs/selectors';
import { onceAnswered } from '@/platform/alert';
import { push } from '@/platform/push';
import type { ProductInfo } from '@/feature/products/model';
import type { NotificationPress } from '@/platform/push/types';
import type { RootState } from '@/root/types';
import { openThread, showInlineReplyError, type ThreadOrGroup } from './inlineReplyError';
import { processNotification } from './process';

/** What the service tells about the message of a notification. */
interface MessageDetail {
  type?: string;
  data?: ThreadOrGroup & { messageType?: string; appearRoom?: string | null; productInfo?: ProductInfo | null };
}
const detailOf = ({ notification }: NotificationPress) => Object(notification.data.detail) as MessageDetail;

/** Only notifications of messages have buttons. */
const isMessage = ({ type }: MessageDetail) => type === 'msg.new' || type === 'msg.reaction';

type AppStore = Pick<Store<RootState>, 'dispatch' | 'getState' | 'subscribe'>;

/** Whoever is signed in has a main screen, whose tabs can be opened. */
const isStarted = (state: RootState) =>
  state.nav.routes.every(({ routeName }) => routeName !== 'SplashScreen') &&
  (!User.isSignedIn(state) || selectedTab(state) !== undefined);

/** A press may start the app. The main screen then begins on its first tab, whatever was opened before. */
function onceStarted(store: AppStore, act: () => void): void {
  if (isStarted(store.getState())) return act();
  const stop = store.subscribe(() => {
    if (!isStarted(store.getState())) return;
    stop();
    setTimeout(act);
  });
}

function handle(press: NotificationPress, store: AppStore): void {
  const { dispatch } = store;
  const { notificationId, button, userText } = press;
  const detail = detailOf(press);
  if (!isMessage(detail)) {
    if (button === null) onceStarted(store, () => processNotification(press.notification, dispatch));
    push.complete(notificationId);
    return;
  }
  if (!User.isSignedIn(store.getState())) return push.complete(notificationId, false);
  const { data = {} } = detail;
  const text = button === 'like' ? '👍' : button === 'reply' ? userText : '';
  if (text && data.threadID) {
    const { threadID, messageType, appearRoom, productInfo } = data;
    // The notification is completed when the reply has gone out, or has failed.
    dispatch(waitForRehydrate(replyToMessage(threadID, text, messageType, appearRoom, productInfo, press)));
    return;
  }
  const open = button === null || button === 'view' ? openThread(data) : null;
  if (open) onceAnswered(() => dispatch(waitForRehydrate(open)));
  push.complete(notificationId);
}

/** What the user does with a notification: like, reply, view, or press it. */
export const pushActionHandler = {
  /** To be called once, at the start: a press may have started the app. */
  registerListener: (store: AppStore): void => push.onPress((press) => handle(press, store)),
  completeNotification: ({ notificationId }: NotificationPress, isSent = true): void =>
    push.complete(notificationId, isSent),
  actionFailed(press: NotificationPress): void {
    push.complete(press.notificationId, false);
    showInlineReplyError(detailOf(press).data ?? {});
  },
};
