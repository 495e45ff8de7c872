import type { Action } from '@/base/effects/epic';
import { loadPages, type Wish } from '@/base/pagedList/loadPages';
import type { ClientRecord } from '@/feature/clients/model';
import * as actions from './actions';
import { FINDING_PEOPLE } from './selectors';

interface Search extends Wish {
  query: { search: string; view: string; sort?: string; count?: number };
  /** Told before the service is asked. A next page has none: it goes on with what was found. */
  text?: string;
  found: (page: { users: ClientRecord[]; total: number }) => Action;
}

const recipients = (search: string) => ({ search, view: 'recipient' });

/** One search at a time for all pickers, since they share its list. A picker that empties the list ends it. */
export const clientPickerEpic = loadPages({
  on: [actions.searchClients, actions.updateNewMessageUsers, actions.searchMoreClients],
  stopOn: [actions.clearClients],
  name: () => FINDING_PEOPLE,
  wish: (action, { clientPicker }, isLoading): Search | null => {
    if (actions.searchClients.match(action)) {
      const { start, ...query } = action.payload;
      return { query, start, pause: 200, text: query.search, found: ({ users }) => actions.saveClients(users) };
    }
    if (actions.updateNewMessageUsers.match(action)) {
      const { search: text } = action.payload;
      return {
        query: recipients(text),
        start: 0,
        pause: 500,
        text,
        found: ({ users, total }) => actions.saveClients(users, total),
      };
    }
    const { clients, total, foundBy } = clientPicker;
    return isLoading || clients.length >= total
      ? null
      : { query: recipients(foundBy), start: clients.length, found: ({ users }) => actions.appendClients(users) };
  },
  begun: ({ text }) => (text === undefined ? [] : [actions.updateClientSearch(text)]),
  ask: ({ query, start }, { clientPickerService }) =>
    clientPickerService.get$(query.search, query.view, query.sort, start, query.count),
  arrived: (page, { found }) => [found(page)],
});
