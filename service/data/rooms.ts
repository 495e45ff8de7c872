import { randomUUID } from 'node:crypto';

interface Pass {
  room: string;
  userID: number;
}

/** Who may enter which video room. */
export function createRoomPasses() {
  const passes = new Map<string, Pass>();
  return {
    issue(pass: Pass): string {
      const token = randomUUID();
      passes.set(token, pass);
      return token;
    },
    read: (token: string) => passes.get(token),
  };
}
