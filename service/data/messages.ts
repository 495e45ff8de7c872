import type { Clock } from './clock';

export interface Thread {
  threadID: number;
  threadType: 'mainThread' | 'otherThread' | 'userGroupThread';
  subject: string;
  members: number[];
  userGroupID: number | null;
  archivedBy: number[];
  /** The newest message that a member has read; absent: none. */
  readUpTo: Record<number, number>;
  /** Notification level by member; absent: all. */
  notification: Record<number, string>;
}

export interface Reaction {
  id: number;
  reaction: string;
  userID: number;
  date: string;
}

export interface Attachment {
  id: number;
  contentType: string;
  fileName: string;
  fileToken: string;
  metaData: { image?: { width: number; height: number } };
}

export interface Message {
  messageID: number;
  threadID: number;
  senderID: number;
  type: string;
  source: 'user' | 'activity';
  sentTime: string;
  body: string;
  attachment: Attachment | null;
  linkInfo: object | null;
  reactions: Reaction[];
  appearRoom: string;
  productInfo: object | null;
  workoutInfo: { workoutID: number; [name: string]: unknown } | null;
  autoPostInfo: { personalBest?: boolean; milestoneWorkout?: boolean; milestoneStreak?: boolean } | null;
  rpe: number | null;
}

export type NewMessage = Pick<Message, 'threadID' | 'senderID' | 'body'> & Partial<Message>;

/** Threads and their messages, oldest first. `tell` reaches the open apps of these users. */
export function createMessages(clock: Clock, newID: () => number, tell: (event: object, userIDs: number[]) => void) {
  const threads: Thread[] = [];
  const messages: Message[] = [];

  const make = (message: NewMessage): Message => ({
    messageID: newID(),
    type: 'text',
    source: 'user',
    sentTime: clock.time(),
    attachment: null,
    linkInfo: null,
    reactions: [],
    appearRoom: '',
    productInfo: null,
    workoutInfo: null,
    autoPostInfo: null,
    rpe: null,
    ...message,
  });

  const store = {
    threads,
    messages,
    thread: (threadID: number) => threads.find((thread) => thread.threadID === threadID),
    messagesOf: (threadID: number) => messages.filter((message) => message.threadID === threadID),
    addThread(thread: Pick<Thread, 'members'> & Partial<Thread>): Thread {
      const added: Thread = {
        threadID: newID(),
        threadType: 'mainThread',
        subject: 'Main conversation',
        userGroupID: null,
        archivedBy: [],
        readUpTo: {},
        notification: {},
        ...thread,
      };
      threads.push(added);
      return added;
    },
    removeThread(threadID: number) {
      const isLeft = (row: { threadID: number }) => row.threadID !== threadID;
      threads.splice(0, threads.length, ...threads.filter(isLeft));
      messages.splice(0, messages.length, ...messages.filter(isLeft));
    },
    /** The standing private thread of exactly these people, if they have one. */
    mainThread: (people: number[]) =>
      threads.find(
        ({ threadType, members }) =>
          threadType === 'mainThread' && members.length === people.length && people.every((id) => members.includes(id)),
      ),
    /** Adds a message and tells the open apps of the thread's members about it. */
    addMessage(message: NewMessage): Message {
      const added = make(message);
      messages.push(added);
      const thread = store.thread(added.threadID);
      if (thread) {
        thread.readUpTo[added.senderID] = added.messageID;
        thread.archivedBy = [];
        const { threadID, threadType } = thread;
        const event = { type: 'msg.new', threadID, threadType, messageID: added.messageID };
        tell({ ...event, sender: { id: added.senderID } }, thread.members);
      }
      return added;
    },
    unreadIn: ({ threadID, readUpTo }: Thread, userID: number) =>
      messages.filter(
        (message) =>
          message.threadID === threadID && message.senderID !== userID && message.messageID > (readUpTo[userID] ?? 0),
      ).length,
  };
  return store;
}
export type Messages = ReturnType<typeof createMessages>;

/** What trainers write, and after a dash what clients do. */
const TALK = `
Welcome aboard! Your first week is in the calendar.
- Thank you! I am a little nervous.
Everybody is. Start light, and stop when your form changes.
- First workout done. I did not expect the stairs to hurt.
That passes. A short walk tonight helps.
- It did. Can I train again tomorrow?
Yes, upper body. Leave the legs alone for two days.
- Do I need a belt for the squats?
Not yet. Breathe in, brace, then go down.
- That made a real difference.
Did you get to bed before eleven this week?
- Four nights out of seven. Getting there.
That is two more than last week. Keep going.
- What do I eat before an early session?
Half a banana, or nothing. Have a proper breakfast afterwards.
- Breakfast afterwards it is.
How was the weekend?
- Long dinner on Saturday, long walk on Sunday.
Sounds balanced to me. Back to the plan today?
- Already in my gym clothes.
- I have to skip Wednesday, my sister is visiting.
No problem. I moved it to Friday.
- Perfect, thank you.
How do the shoulders feel after the presses?
- Fine. The last set was slow, but clean.
Slow is fine. Same weight next week, one more repetition.
- Deal.
Please take your progress photos this week.
- Done. I look less grumpy than last month.
You look stronger, too.
- Can we go through the hip hinge again on Friday?
Of course. Film one set from the side and send it to me.
- Will do.
Your resting heart rate is coming down, did you see?
- I did! Is that the running?
Running and sleep. Both count.
- I travel next week, and the hotel has no gym.
Then we do the circuit. All you need is a floor.
- They do have floors.
Morning! How did yesterday feel?
- Good, but my left calf was tight at the end.
Then today is mobility only. I changed it in your calendar.
- And no jumping until it is quiet?
Exactly.`
  .trim()
  .split('\n');

/** A few lines a day, always around the same hour; 0 is the newest one. */
export const talkTime = (clock: Clock, fromEnd: number, newestMinutesAgo: number) =>
  clock.time(newestMinutesAgo + Math.floor(fromEnd / 4) * 24 * 60 + (fromEnd % 4) * 9);

/** What a trainer and a client wrote to each other: the lines from one to before another. */
export function seedTalk(
  store: Messages,
  clock: Clock,
  { threadID, members, readUpTo }: Thread,
  { from = 0, to = TALK.length, minutesAgo = 0, isAnswered = true },
) {
  const [trainerID = 0, clientID = 0] = members;
  for (const [index, line] of TALK.slice(from, to).entries()) {
    const senderID = line.startsWith('- ') ? clientID : trainerID;
    const sentTime = talkTime(clock, to - from - 1 - index, minutesAgo);
    const { messageID } = store.addMessage({ threadID, senderID, body: line.replace(/^- /, ''), sentTime });
    if (isAnswered) for (const member of members) readUpTo[member] = messageID;
  }
}
