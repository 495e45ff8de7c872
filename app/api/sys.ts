import { answersOf } from './answers';
import type { RequestService } from './requestService';

export function createSystemSupportService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    send$: (body: string, subject = 'Help Quellorand') => data$('sys/addSupportTicket', { subject, body }),
  };
}
