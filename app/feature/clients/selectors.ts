import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import { getFilterBadgeCount, getSelectedClientView, type ClientListFilter, type ClientType } from './filterModel';
import { CLIENT_TYPE_OPTIONS } from './filterRows';
import type { ClientRecord } from './model';

export const appliedFilter = ({ clientList }: RootState): ClientListFilter => clientList.appliedFilter;
export const appliedClientType = (state: RootState): ClientType => getSelectedClientView(appliedFilter(state));

/** What the lists know of a client whose profile has not been loaded yet. */
export const selectListedClient = (state: RootState, id: number): ClientRecord | undefined =>
  [User.clients(state), state.clientList.searchList].flatMap(
    (list) => list.find((client) => client.id === id) ?? [],
  )[0];

/** Whether the filter asks for no more than the trainer's own active clients, which are always at hand. */
export function onActiveClientList(state: RootState): boolean {
  const { view, trainer, ...others } = appliedFilter(state);
  const isOwn = User.own.hasPrivilegeSharedTrainer(state) ? Number(trainer) === User.signedInId(state) : !trainer;
  return view === 'activeClient' && isOwn && !Object.values(others).some(Boolean);
}

/** Why the list shows what it does. */
export function getClientListMode(state: RootState): 'SEARCH' | 'FILTER' | 'NORMAL' {
  const { onSearch, searchTerm } = state.clientList;
  if (!onSearch) return 'NORMAL';
  if (searchTerm !== '') return 'SEARCH';
  return getFilterBadgeCount(appliedFilter(state)) > 0 ? 'FILTER' : 'NORMAL';
}

export const getClientListHeader = (state: RootState): string =>
  CLIENT_TYPE_OPTIONS.find(({ type }) => type === appliedClientType(state))?.text ?? '';
