import type { Operations } from '../call';
import { deviceOperations } from './device';
import { fileOperations } from './file';
import { groupOperations } from './group';
import { messageOperations } from './message';
import { userOperations } from './user';

/** One file a path family. Those that need no sign-in stand in signIn.ts. */
export const operations: Operations = {
  ...userOperations,
  ...groupOperations,
  ...deviceOperations,
  ...messageOperations,
  ...fileOperations,
};
