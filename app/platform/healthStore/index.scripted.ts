import { createSimulatedStore, type SimulatedPhone } from './simulated';

/** What the store does; tests set it. */
export const phone: SimulatedPhone = { answer: 'grant', isAllowed: false, hasWatch: false };
export const { store: HealthKitManager, watch: AppleWatch, measure } = createSimulatedStore(phone);
export { EVENTS } from './types';
