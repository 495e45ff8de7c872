import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { Data } from './data';
import type { Arrival, Push } from './data/notifications';
import { flag, number, Refusal, text, type Body } from './fields';
import type { Live } from './live';
import { readRequest } from './request';
import type { Steering } from './steering';

type MakePush = (data: Data, userID: number) => Push;
const push =
  (title: string, body: string, action: Push['action']): MakePush =>
  () => ({ title, body, action });

/** The push notifications that the page can send, by the text on their button. */
const PUSHES: Record<string, MakePush> = {
  'New message': ({ messages }, userID) => {
    const thread = messages.threads.find(({ members }) => members.includes(userID));
    const { threadID, body = '', messageID } = messages.messagesOf(thread?.threadID ?? 0).at(-1) ?? {};
    // Above every message that the app knows, or it would keep still.
    return {
      title: 'New message',
      body,
      action: { action: 'msg.open', type: 'msg.new', threadID, messageID: (messageID ?? 0) + 1 },
      detail: { type: 'msg.new', data: { threadID: threadID ?? 0, messageType: 'text' } },
    };
  },
  'Calendar updated': push('Calendar', 'Your trainer updated your calendar', { action: 'trainerUpdate.calendar' }),
  'Plan updated': push('Program', 'Your trainer updated your program', { action: 'trainerUpdate.trainingPlan' }),
  'Meal plan updated': push('Meal plan', 'Your trainer updated your meal plan', { action: 'trainerUpdate.mealPlan' }),
  'Goal updated': push('Goals', 'Your trainer set a new goal', { action: 'app.open', type: 'goal.weightGoal.updated' }),
  'Meal tracker failed': push('Meals', 'Your meals could not be read', { action: 'app.open', type: 'mfpSyncFailed' }),
  'Sign in': ({ sessions }, userID) => ({
    title: 'Sign in',
    body: 'Tap to sign in',
    action: { action: 'login', userID, loginToken: sessions.newLoginToken(userID) },
  }),
};

/** So many messages come in two minutes of a busy group. */
const BURST = 6000;

/** The page of buttons, and what its buttons do. */
export function createControls(data: Data, steering: Steering, live: Live) {
  const actions: Record<string, (body: Body) => unknown> = {
    expireTokens: () => steering.expireTokens(),
    refuseRefresh: () => steering.refuseRefresh(),
    breakSockets: (body) => steering.breakSockets({ refuse: flag(body, 'refuse', false) }),
    acceptSockets: () => steering.acceptSockets(),
    fail: (body) =>
      steering.fail(text(body, 'operation'), {
        status: number(body, 'status', 500),
      }),
    delay: (body) => steering.delay(text(body, 'operation'), number(body, 'delay')),
    calm: () => steering.calm(),
    message: (body) => {
      const userID = number(body, 'userID');
      const thread = data.messages.threads.find(({ members }) => members.includes(userID));
      const senderID = thread?.members.find((id) => id !== userID);
      if (!thread || senderID === undefined) throw new Refusal(404, 'This user has no thread');
      data.messages.addMessage({ threadID: thread.threadID, senderID, body: text(body, 'text') });
    },
    burst: (body) => {
      const userID = number(body, 'userID');
      const threads = data.messages.threads.filter(({ members }) => members.includes(userID));
      const lines = Array.from({ length: BURST }, (_, index) => {
        const { threadID = 0, members = [] } = threads[index % threads.length] ?? {};
        return { threadID, senderID: members.find((id) => id !== userID) ?? 0, body: `${index + 1} of ${BURST}` };
      });
      const clock = setInterval(() => {
        const message = threads.length > 0 && lines.shift();
        if (message) data.messages.addMessage(message);
        else clearInterval(clock);
      }, 20).unref();
    },
    notify: (body) =>
      data.notifications.add(number(body, 'userID'), { title: 'From the service page', message: text(body, 'text') }),
    push: (body) => {
      const userID = number(body, 'userID');
      const kind = text(body, 'kind');
      if (!Object.hasOwn(PUSHES, kind)) throw new Refusal(404, `There is no notification "${kind}"`);
      const [arrival, button] = text(body, 'arrival', '').split(' ');
      data.notifications.push(userID, PUSHES[kind]?.(data, userID) as Push, {
        arrival: (arrival || undefined) as Arrival['arrival'],
        button,
        userText: 'On my way',
      });
    },
  };

  const state = () => ({
    users: data.accounts.map(({ id, email, profile }) => ({
      id,
      name: `${profile.firstName} ${profile.lastName}, ${email}`,
    })),
    pushes: Object.keys(PUSHES),
    connected: [...live.connections].map(({ userID }) => userID),
    disturbances: Object.fromEntries(steering.disturbances),
    // Checks outside this project know them by this name.
    unknownOperations: [...steering.mistakes],
    log: steering.log.slice(0, 60),
  });

  /** A device without a push service of its own listens here: "/service/push?token=…" gives its notifications as events. */
  function listen(token: string, response: ServerResponse) {
    response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' }).write('\n');
    const stop = data.notifications.listen(token, (push) => response.write(`data: ${JSON.stringify(push)}\n\n`));
    response.on('close', stop);
  }

  return async (path: string, query: URLSearchParams, request: IncomingMessage, response: ServerResponse) => {
    const name = path.split('/')[2] ?? '';
    const answerJSON = (body: unknown) =>
      response.writeHead(200, { 'content-type': 'application/json' }).end(JSON.stringify(body));
    if (name === '')
      response
        .writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
        .end(await readFile(join(__dirname, 'controls.html')));
    else if (name === 'state') answerJSON(state());
    else if (name === 'push' && request.method === 'GET') listen(query.get('token') ?? '', response);
    else if (Object.hasOwn(actions, name) && request.method === 'POST') {
      actions[name]?.((await readRequest(request, query)).body);
      answerJSON({});
    } else throw new Refusal(404, `There is no ${path}`);
  };
}
