import { randomUUID } from 'node:crypto';
import type { Call, Operations } from '../call';
import type { Message, Thread } from '../data/messages';
import { flag, number, numbers, page, plain, record, Refusal, text } from '../fields';
import { setPostStatus } from '../results';
import { entryOf, findAccount } from './user';

const senderOf = ({ data }: Call, id: number) => {
  const account = data.account(id);
  return account ? { ...entryOf(account), userID: id } : { id, firstName: 'Assistant', lastName: '', type: 'bot' };
};

function findThread({ data }: Call, threadID: number): Thread {
  const thread = data.messages.thread(threadID);
  // The app tells a thread that is gone by this code.
  if (!thread) throw new Refusal(403, `There is no thread ${threadID}`);
  return thread;
}

function findMessage({ data }: Call, messageID: number): Message {
  const message = data.messages.messages.find((candidate) => candidate.messageID === messageID);
  if (!message) throw new Refusal(404, `There is no message ${messageID}`);
  return message;
}

function findOwnMessage(call: Call): Message {
  const message = findMessage(call, number(call.body, 'messageID'));
  if (message.senderID !== call.user.id) throw new Refusal(403, 'Only who wrote a message can change it');
  return message;
}

function threadRow(call: Call, thread: Thread) {
  const { data, user } = call;
  const { threadID, threadType, subject, members, archivedBy } = thread;
  const newest = data.messages.messagesOf(threadID).at(-1);
  const totalUnreadMessages = data.messages.unreadIn(thread, user.id);
  return {
    threadID,
    threadType,
    subject,
    ccUsers: members.filter((id) => id !== user.id).map((id) => senderOf(call, id)),
    excerpt: newest?.body ?? '',
    lastSentTime: newest?.sentTime ?? null,
    unread: totalUnreadMessages > 0,
    totalUnreadMessages,
    archived: archivedBy.includes(user.id),
  };
}

function messageRow(call: Call, { senderID, reactions, workoutInfo, ...message }: Message) {
  const { data, user } = call;
  // The reader's own workout that was made from the post.
  const own = data.training.dailyWorkouts.rows.findLast(
    ({ messageID, userID }) => messageID === message.messageID && userID === user.id,
  );
  return {
    ...message,
    workoutInfo: workoutInfo && { ...workoutInfo, dailyWorkoutID: own?.id },
    sender: senderOf(call, senderID),
    reactions: reactions.map(({ userID, ...reaction }) => ({
      ...reaction,
      messageID: message.messageID,
      user: senderOf(call, userID),
    })),
  };
}

/** What a new message takes over from its request. */
const contentOf = ({ body }: Call) => ({
  body: text(body, 'body', ''),
  type: text(body, 'type', null) ?? text(body, 'messageType', 'text'),
  appearRoom: text(body, 'appearRoom', null) ?? '',
  productInfo: record(body, 'productInfo', null),
  workoutInfo: record(body, 'workoutInfo', null) as Message['workoutInfo'],
});

/** The private thread of these people and the user, made when it is missing. */
export function privateThread({ data, user, body }: Call, recipients: number[]): Thread {
  const members = [user.id, ...recipients.map((id) => findAccount(data, id).id)];
  const threadType = text(body, 'threadType', 'mainThread') === 'otherThread' ? 'otherThread' : 'mainThread';
  const found = threadType === 'mainThread' ? data.messages.mainThread(members) : undefined;
  // The app names a main thread after its kind, which is no topic.
  const subject = threadType === 'mainThread' ? '' : (text(body, 'subject', null) ?? '');
  return found ?? data.messages.addThread({ members, threadType, subject });
}

/** "{firstName}" and "{lastName}" stand for those of the one who gets the message. */
function withNames({ data, user }: Call, { members }: Thread, body: string) {
  const [receiver, ...more] = members.filter((id) => id !== user.id);
  if (receiver === undefined || more.length > 0) return body;
  const { firstName, lastName } = findAccount(data, receiver).profile;
  return body.replaceAll('{firstName}', () => firstName).replaceAll('{lastName}', () => lastName);
}

function send(call: Call, thread: Thread) {
  const { threadID } = thread;
  const content = contentOf(call);
  const body = withNames(call, thread, content.body);
  const message = call.data.messages.addMessage({ threadID, senderID: call.user.id, ...content, body });
  return { messageID: message.messageID, threadID, linkInfo: message.linkInfo };
}

/** A message of its own to each recipient. */
const sendToEach = (call: Call) => ({
  messages: numbers(call.body, 'recipients').map((id) => send(call, privateThread(call, [id]))),
});

const tellThread = ({ data }: Call, { threadID, messageID }: Message, event: object) =>
  data.tell({ threadID, messageID, ...event }, data.messages.thread(threadID)?.members);

/** Outside apps, as the client's More page names them. */
const INSTRUCTED_APPS: Record<string, string> = {
  healthKitInstruction: 'Apple Health/Watch',
  mfpInstruction: 'MyFitnessPal',
  fitbitInstruction: 'Fitbit',
  withingsInstruction: 'Withings',
};

export const messageOperations: Operations = {
  'message/getThreads': (call) => {
    const { data, body, user } = call;
    const view = text(body, 'view', 'inbox');
    const clientID = number(body, 'clientID', null);
    const searchTerm = plain(text(body, 'searchTerm', ''));
    const found = data.messages.threads
      .filter(
        ({ threadType, members, archivedBy }) =>
          threadType !== 'userGroupThread' &&
          members.includes(user.id) &&
          (clientID === null ? archivedBy.includes(user.id) === (view === 'archived') : members.includes(clientID)),
      )
      .map((thread) => threadRow(call, thread))
      .filter(({ lastSentTime, excerpt, ccUsers }) =>
        searchTerm
          ? plain([excerpt, ...ccUsers.map((cc) => `${cc.firstName} ${cc.lastName}`)].join('\n')).includes(searchTerm)
          : lastSentTime !== null,
      )
      .sort((first, second) => (second.lastSentTime ?? '').localeCompare(first.lastSentTime ?? ''));
    return { threads: page(found, body), total: found.length };
  },

  'message/getThread': (call) => {
    const { id: userID, profile } = call.user;
    const threadID = number(call.body, 'threadID', null);
    const others = numbers(call.body, 'recipients', []).filter((id) => id !== userID);
    // A client who names only themselves means the thread with the trainer.
    if (others.length === 0 && profile.trainerID !== null) others.push(profile.trainerID);
    const thread = threadID === null ? call.data.messages.mainThread([userID, ...others]) : findThread(call, threadID);
    return thread ? { thread: threadRow(call, thread) } : {};
  },

  'message/createThread': (call) => ({ threadsID: privateThread(call, numbers(call.body, 'recipients')).threadID }),

  'message/getMessages': (call) => {
    const { data, body } = call;
    const thread = findThread(call, number(body, 'threadID'));
    const all = data.messages.messagesOf(thread.threadID);
    const startDate = text(body, 'startDate', null) || null;
    const searchTerm = plain(text(body, 'searchTerm', ''));
    // Pages go back in time from the newest message, or from the one sent at "startDate".
    const found = all
      .filter(
        (message) => (startDate === null || message.sentTime < startDate) && plain(message.body).includes(searchTerm),
      )
      .reverse();
    const minSentTime = all[0]?.sentTime;
    return {
      subject: thread.subject,
      total: all.length,
      messages: page(found, { count: 20, ...body })
        .reverse()
        .map((message) => ({ ...messageRow(call, message), minSentTime })),
    };
  },

  'message/get': (call) => messageRow(call, findMessage(call, number(call.body, 'messageID'))),

  'message/reply': (call) => send(call, findThread(call, number(call.body, 'threadID'))),
  'message/add': (call) => send(call, privateThread(call, numbers(call.body, 'recipients'))),
  'message/send': (call) =>
    text(call.body, 'conversationType', 'group') === 'single'
      ? sendToEach(call)
      : send(call, privateThread(call, numbers(call.body, 'recipients'))),
  'message/sendMass': sendToEach,

  'message/set': (call) => {
    const message = findOwnMessage(call);
    message.body = text(call.body, 'body');
    tellThread(call, message, { type: 'msg.update', body: message.body });
  },
  'message/delete': (call) => {
    const message = findOwnMessage(call);
    const { messages } = call.data.messages;
    messages.splice(messages.indexOf(message), 1);
    tellThread(call, message, { type: 'msg.delete' });
  },

  'message/react': (call) => {
    const message = findMessage(call, number(call.body, 'messageID'));
    const userID = call.user.id;
    const reaction = {
      id: call.data.newID(),
      reaction: text(call.body, 'reaction'),
      userID,
      date: call.data.clock.time(),
    };
    message.reactions.push(reaction);
    tellThread(call, message, { ...reaction, type: 'msg.reaction', user: senderOf(call, userID) });
    return { reactionID: reaction.id };
  },
  'message/deleteReaction': (call) => {
    const reactionID = number(call.body, 'reactionID');
    for (const message of call.data.messages.messages) {
      const place = message.reactions.findIndex(({ id, userID }) => id === reactionID && userID === call.user.id);
      if (place < 0) continue;
      message.reactions.splice(place, 1);
      tellThread(call, message, { type: 'msg.deleteReaction', messageReactionID: reactionID });
    }
  },

  'message/setStatus': (call) => {
    const { data, body, user } = call;
    const thread = findThread(call, number(body, 'threadID'));
    const fromOthers = data.messages.messagesOf(thread.threadID).filter(({ senderID }) => senderID !== user.id);
    const newest = text(body, 'status') === 'read' ? fromOthers.at(-1) : fromOthers.at(-2);
    thread.readUpTo[user.id] = newest?.messageID ?? 0;
  },
  'message/setArchive': (call) => {
    const thread = findThread(call, number(call.body, 'threadID'));
    thread.archivedBy = thread.archivedBy.filter((id) => id !== call.user.id);
    if (flag(call.body, 'isArchived')) thread.archivedBy.push(call.user.id);
  },
  'message/getUnreadCount': ({ data, body, user }) => {
    const view = text(body, 'view', 'all');
    const count = data.messages.threads
      .filter(
        ({ threadType, members }) =>
          members.includes(user.id) &&
          (view === 'all' || (view === 'userGroup') === (threadType === 'userGroupThread')),
      )
      .reduce((sum, thread) => sum + data.messages.unreadIn(thread, user.id), 0);
    return { unread: count > 0, count };
  },

  /** A video room on the outside service, for a message to lead to. */
  'message/getAppearRoom': ({ data }) => ({ appearRoom: `/harbour-strength-${data.newID()}` }),
  'message/getTwilioToken': ({ body }) => ({ token: randomUUID(), room: text(body, 'roomName') }),

  /** Who started or finished the workout that a message brought. */
  'message/getWorkoutStatus': (call) => {
    const { data, body } = call;
    const found = data.workoutStatus.filter(
      ({ messageID, status }) => messageID === number(body, 'messageID') && status === text(body, 'type'),
    );
    return {
      users: page(found, { count: 7, ...body }).map(({ userID }) => senderOf(call, userID)),
      total: found.length,
    };
  },
  'message/setWorkoutStatus': ({ data, body }) =>
    setPostStatus(data, text(body, 'status'), {
      messageID: number(body, 'messageID'),
      userID: number(body, 'userID'),
      dailyWorkoutID: number(body, 'dailyWorkoutID', 0),
    }),

  /** The instructions for an outside app, sent to a client in the trainer's name. */
  'automessage/send': (call) => {
    const thread = privateThread(call, [number(call.body, 'userID')]);
    const app = INSTRUCTED_APPS[text(call.body, 'type')] ?? 'your app';
    const message = `Here is how to connect ${app}: open More, choose it under Connect, and follow the steps.`;
    call.data.messages.addMessage({ threadID: thread.threadID, senderID: call.user.id, body: message });
  },

  'message/getThreadSettings': (call) => {
    const thread = findThread(call, number(call.body, 'threadID', null) ?? number(call.body, 'threadId'));
    return { notification: thread.notification[call.user.id] ?? 'all' };
  },
  'message/setThreadSettings': (call) => {
    findThread(call, number(call.body, 'threadID')).notification[call.user.id] = text(call.body, 'notification');
  },
};
