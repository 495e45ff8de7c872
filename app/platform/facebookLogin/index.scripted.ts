import { createSimulatedLogin, type SimulatedLogin } from './simulated';

export const next: SimulatedLogin = { answer: 'success' };
export const facebookLogin = createSimulatedLogin(next);
