import type { Data } from './data';
import type { Account } from './data/accounts';
import type { StoredFile } from './data/files';
import type { Body } from './fields';
import type { UploadedFile } from './request';
import type { Units } from './units';

/** What an operation knows about its request. */
export interface Call {
  data: Data;
  body: Body;
  files: UploadedFile[];
  units: Units;
  /** Who is signed in. */
  user: Account;
}

/** An answer that is a file itself. */
export class FileAnswer {
  constructor(readonly content: StoredFile['content']) {}
}

/** Gives the answer's body, or throws a Refusal. Nothing answers an empty record. */
export type Operation = (call: Call) => object | null | void;
export type Operations = Record<string, Operation>;

/** Needs no sign-in. */
export type OpenOperation = (
  call: Omit<Call, 'user' | 'units'> & { header: (name: string) => string | undefined },
) => object | void;
