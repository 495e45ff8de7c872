import { os } from '../os';
import { noHealthStore, noWatch } from './none';
import { createSimulatedStore, type SimulatedPhone } from './simulated';
import { EVENTS } from './types';

const KEY = 'healthStore.isAllowed';
const address = new URLSearchParams(location.search);

/** "?health=refuse" or "?health=fail" in the address chooses what becomes of the question for access; "?watch=none". */
const phone: SimulatedPhone = {
  answer: (address.get('health') ?? 'grant') as SimulatedPhone['answer'],
  get isAllowed() {
    return localStorage.getItem(KEY) === 'yes';
  },
  set isAllowed(isAllowed) {
    localStorage.setItem(KEY, isAllowed ? 'yes' : 'no');
  },
  hasWatch: address.get('watch') !== 'none',
};
const simulated = createSimulatedStore(phone);

/** `postMessage({ health: 'STEP_CHANGE' })` on the console lets the phone measure something; the names are in `EVENTS`. */
addEventListener('message', ({ origin, data }: MessageEvent<{ health?: keyof typeof EVENTS } | null>) => {
  const event = data?.health;
  if (origin === location.origin && event && Object.hasOwn(EVENTS, event)) simulated.measure(EVENTS[event]);
});

export const HealthKitManager = os === 'ios' ? simulated.store : noHealthStore;
export const AppleWatch = os === 'ios' ? simulated.watch : noWatch;
export { EVENTS };
