import type { Store } from 'redux';
import { WebSocketUrl } from '@/api/serverConfig';
import * as User from '@/base/account/selectors';
import { crashReporter } from '@/platform/crashReporter';
import { device } from '@/platform/device';
import { openSocket } from '@/platform/socket';
import type { Socket } from '@/platform/socket/types';
import type { RootState } from '@/root/types';
import { liveAgain } from './actions';
import { dispatchMessage, type WsEvent } from './events';

// Milliseconds.
const RETRY_AFTER_ERROR = 10_000;
const LOOK_AGAIN = 2000;
const KEEP_ALIVE = 30_000;

const OPEN = 1;
const CLOSED = 3;

function readEvent(frame: unknown): WsEvent | null {
  try {
    const event: unknown = JSON.parse(String(frame));
    return event && typeof event === 'object' ? (event as WsEvent) : null;
  } catch {
    return null;
  }
}

/**
 * The one connection over which the server tells what happens. It does not say when it refuses a token for its age, so
 * `renewToken` sees to that before each new attempt.
 */
export function createWebSocketClient(renewToken?: () => Promise<unknown>) {
  let store: Store<RootState> | undefined;
  let socket: Socket | undefined;
  /** The one attempt that waits, after an error or for the old connection to end. */
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let keepingAlive: ReturnType<typeof setInterval> | undefined;

  const sendText = (text: string) => {
    if (socket?.readyState === OPEN) socket.send(text);
  };
  const wait = (attempt: () => void, delay: number) => {
    clearTimeout(waiting);
    waiting = setTimeout(attempt, delay);
  };

  function close(): void {
    clearTimeout(waiting);
    clearInterval(keepingAlive);
    if (!socket) return;
    // What it still has to say concerns nobody, least of all the error of an attempt that is broken off.
    socket.onopen = socket.onmessage = socket.onerror = null;
    if (socket.readyState !== CLOSED) socket.close();
  }

  /** What was told while a connection was lost nobody tells again. */
  function connect(wasLost = false): void {
    close();
    // Read anew each time: the token may have been renewed since the last connection.
    const state = store?.getState();
    const token = state && User.accessToken(state);
    if (!store || !token) return;
    const { dispatch } = store;
    socket = openSocket(`${WebSocketUrl}GetConnection?accessToken=${token}&uuid=${device.deviceId}`);
    socket.onopen = () => {
      if (wasLost) dispatch(liveAgain());
      clearInterval(keepingAlive);
      keepingAlive = setInterval(() => sendText(''), KEEP_ALIVE);
    };
    socket.onmessage = ({ data }) => {
      const event = readEvent(data);
      // An odd event ends nothing but itself.
      try {
        if (event) dispatchMessage(dispatch, event);
      } catch (error) {
        crashReporter.recordError(error);
      }
    };
    const failed = socket;
    socket.onerror = () => {
      clearInterval(keepingAlive);
      wait(() => {
        if (!renewToken) return connect(true);
        const again = () => {
          // Meanwhile it was closed, or another one opened.
          if (socket === failed && failed.onerror) connect(true);
        };
        renewToken().then(again, again);
      }, RETRY_AFTER_ERROR);
    };
  }

  function reconnect(): void {
    if (!socket) return;
    if (socket.readyState === CLOSED) return connect(true);
    close();
    wait(reconnect, LOOK_AGAIN);
  }

  return {
    /** Whose token it takes, and who hears the events. To be called before anything connects. */
    configureWebSocket: (appStore: Store<RootState>): void => {
      store = appStore;
    },
    /** Takes the place of a connection that is there. Without a signed-in user there is none. */
    connect: () => connect(),
    reconnect,
    close,
    /** Best effort: without an open connection it is dropped. */
    send: (message: object): void => sendText(JSON.stringify(message)),
    /** Connects again if the server has closed the connection. */
    check: (): void => {
      if (socket?.readyState === CLOSED) reconnect();
    },
  };
}
