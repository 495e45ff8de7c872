import { of, throwError } from 'rxjs';
import { navigateTo } from '@/navigation/actions';
import { facts } from '@/platform/deviceFacts/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { emailAppSupport, sendEmailToZendesk } from './actions';
import { emailAppSupportEpic, supportTicketEpic } from './epics';
import { buildTicket } from './model';

test('a ticket ends in the lines that the support reads', () =>
  expect(buildTicket('Help', facts)).toBe(
    'Help\n\nDevice Information:\n\nFree memory: 1.5 MB\nid :device-1\nmanufacturer :Maker\nmodel :Model 1\n' +
      'name :Quellorand\nosName :iOS\nosVersion :17.0\nscreen height : 844 width :390\n',
  ));

test('the page closes once the ticket has arrived, and not before', () => {
  const send$ = jest.fn(() => throwError(() => new Error('offline')) as never);
  const { dispatch, getState } = runEpics([emailAppSupportEpic, supportTicketEpic], {
    state: { user: clientAccount },
    services: { SystemSupportService: { send$ } },
  });
  dispatch(navigateTo('Main'));
  dispatch(emailAppSupport('Billing'));
  const names = () => getState().nav.routes.map(({ routeName }) => routeName);
  dispatch(sendEmailToZendesk('Help', 'Billing'));
  expect(names()).toContain('EmailAppSupport');
  send$.mockReturnValue(of({}) as never);
  dispatch(sendEmailToZendesk('Help', 'Billing'));
  expect(send$).toHaveBeenLastCalledWith('Help', 'Billing');
  expect(names()).not.toContain('EmailAppSupport');
});
