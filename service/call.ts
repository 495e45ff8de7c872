import type { Data } from './data';
import type { Account } from './data/accounts';
import type { Body } from './fields';

/** What an operation knows about its request. */
export interface Call {
  data: Data;
  body: Body;
  /** Who is signed in. */
  user: Account;
}

/** Gives the answer's body, or throws a Refusal. Nothing answers an empty record. */
export type Operation = (call: Call) => object | void;
export type Operations = Record<string, Operation>;

/** Needs no sign-in. */
export type OpenOperation = (
  call: Omit<Call, 'user'> & { header: (name: string) => string | undefined },
) => object | void;
