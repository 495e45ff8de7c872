/** For `whileBusy`: a client's account is opening. */
export const OPENING_ACCOUNT = 'opening an account';

/** A trainer can work inside a client's account as if signed in as that client. */
export interface SessionState {
  /** The client whose account the trainer is in; null or absent outside. */
  userid?: number | null;
  type?: string | null;
  /** The last client, kept after leaving so that the menu can switch back. */
  cachedUserId?: number | null;
}
