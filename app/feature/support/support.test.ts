import { throwError } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { facts } from '@/platform/deviceFacts/index.scripted';
import { runEpics } from '@/testing/epics';
import { sendEmailToZendesk } from './actions';
import { supportTicketEpic } from './epics';
import { buildTicket } from './model';

test('a ticket ends in the lines that the support reads', () =>
  expect(buildTicket('Help', facts)).toBe(
    'Help\n\nDevice Information:\n\nFree memory: 1.5 MB\nid :device-1\nmanufacturer :Maker\nmodel :Model 1\n' +
      'name :Quellorand\nosName :iOS\nosVersion :17.0\nscreen height : 844 width :390\n',
  ));

test('a ticket that the service refuses is told', async () => {
  const send$ = jest.fn(() => throwError(() => new Error('refused')) as never);
  const { dispatch, actions } = runEpics([supportTicketEpic], { services: { SystemSupportService: { send$ } } });
  dispatch(sendEmailToZendesk('Help', 'Billing'));
  await new Promise(setImmediate);
  expect(send$).toHaveBeenCalledWith('Help', 'Billing');
  expect(actions.at(-1)).toEqual(showInfo('Error', "Can't send email"));
});
