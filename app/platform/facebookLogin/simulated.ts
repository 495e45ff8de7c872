import type { FacebookLogin } from './types';

/** What becomes of a login. */
export interface SimulatedLogin {
  answer: 'success' | 'cancel' | 'fail';
}

export function createSimulatedLogin(next: SimulatedLogin): FacebookLogin {
  let current: string | null = null;
  return {
    async login() {
      if (next.answer === 'fail') throw new Error('The network does not answer');
      current = next.answer === 'success' ? 'facebook-token' : null;
      return current !== null;
    },
    logout() {
      current = null;
    },
    token: () => current,
  };
}
