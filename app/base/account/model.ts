import type { ClientSummary } from '@/feature/summary/model';

/** Values of `accounttype`. */
export const userTypes = { trainer: 1, client: 21 } as const;

/** Values of `level` in a trainer's settings. */
export const trainerTypes = {
  levelRegularTrainer: 0,
  levelSharedTrainer: 5,
  levelManager: 10,
  levelAdminTrainer: 20,
  levelOwnerTrainer: 30,
} as const;

/** As the server sends it, with whatever fields it adds. */
export interface Token {
  access_token: string;
  refresh_token: string;
  token_type: string;
}

/** The answer to a sign-in. */
export interface LoginResult {
  code: number;
  userid: number;
  token: Token;
  /** One of `userTypes`. */
  accounttype: number;
  groupID: number;
  groupname: string;
  groupurl: string;
  message: string | null;
}

export interface UserLocation {
  id: number;
  name: string;
}

export interface UserPermission {
  manageUser: boolean;
  messageUser: boolean;
}

/** The signed-in account. Before a sign-in only the lists and maps are there. */
export interface AccountState extends Partial<LoginResult> {
  userLocations: UserLocation[];
  /** What the signed-in trainer may do with each user. */
  userPermissions: Record<number, Partial<UserPermission>>;
  /** Each client's consultation form; null when the server has none. */
  userConsulation: Record<number, string | null>;
  clientSummary: Record<number, ClientSummary>;
}
