import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** Messages that the service writes itself. */
export function createAutoMessageService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    /** `type` says which, such as the instructions for one outside app. */
    send$: (userID: number, type: string) => answer$('/automessage/send', { userID, type }),
  };
}
