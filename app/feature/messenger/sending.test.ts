import type { Participant, ThreadInfo } from './model';
import { planSending } from './sending';

const person = (id: number): Participant => ({ id, firstName: 'Ann', lastName: 'Lee', type: 'client' });
const [ann, ben] = [person(21), person(22)];
const compose = { type: 'newMessageCompose' } as const;
const groupPm = { threadID: 7, ccUsers: [ann, ben] };

type Situation = Parameters<typeof planSending>[0];
const trainer = { self: 1, isTrainer: true, chosen: [], mode: 'single', isBroken: false } as const;
const plan = (threadInfo: ThreadInfo, more: Partial<Situation> = {}) => {
  const { action, ending } = planSending({ ...trainer, text: 'Hi', threadInfo, ...more }) ?? {};
  const { recipients, threadID, conversationType } = (action?.payload ?? {}) as Record<string, unknown>;
  return [action?.type, recipients ?? threadID, conversationType, ending].filter((part) => part !== undefined);
};

const MASS = 'SEND_MASS_MESSAGE';
const REPLY = 'REPLY_TO_MESSENGER_MESSAGE';

test.each<[string, ThreadInfo, Partial<Situation>, unknown[]]>([
  ['a reply', { threadID: 7, ccUsers: [ann] }, {}, [REPLY, 7]],
  ['a new one to somebody with a thread', { ...compose, threadID: 7 }, { chosen: [ann] }, [REPLY, 7, 'close']],
  ['a first one to one person', compose, { chosen: [ann] }, [MASS, [21], 'single']],
  ['a first one to each of two', compose, { chosen: [ann, ben] }, [MASS, [21, 22], 'single', 'leave']],
  ['a first one to two together', compose, { chosen: [ann, ben], mode: 'group' }, [MASS, [21, 22], 'group']],
  [
    'one to each of two who have a thread together',
    { ...compose, ...groupPm },
    { chosen: [ann, ben] },
    ['SEND_MESSAGE_SEPARATELY', [21, 22], 'single', 'leave'],
  ],
  [
    'one to two in their thread',
    { ...compose, ...groupPm },
    { chosen: [ann, ben], mode: 'group' },
    [REPLY, 7, 'close'],
  ],
  ['one to nobody', compose, {}, []],
  ['the first of a private thread', { threadID: null, ccUsers: [ann] }, {}, [MASS, [21], 'single']],
  ["a client's first", { threadID: null }, { isTrainer: false, trainerID: 3 }, [MASS, [3], 'single']],
  ['one into a thread that did not load', { ccUsers: [ann] }, { isBroken: true }, []],
])('%s', (_what, threadInfo, situation, expected) => {
  expect(plan(threadInfo, situation)).toEqual(expected);
});
