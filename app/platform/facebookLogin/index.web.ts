import { createSimulatedLogin, type SimulatedLogin } from './simulated';

/** "?facebook=cancel" or "?facebook=fail" in the address chooses what becomes of a login. */
const answer = (new URLSearchParams(location.search).get('facebook') ?? 'success') as SimulatedLogin['answer'];

export const facebookLogin = createSimulatedLogin({ answer });
