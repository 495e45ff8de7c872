import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import { getSelectedClientView, type ClientListFilter, type ClientType } from './filterModel';

export const appliedFilter = ({ clientList }: RootState): ClientListFilter => clientList.appliedFilter;
export const appliedClientType = (state: RootState): ClientType => getSelectedClientView(appliedFilter(state));

/** Whether the filter asks for no more than the trainer's own active clients, which are always at hand. */
export function onActiveClientList(state: RootState): boolean {
  const { view, trainer, ...others } = appliedFilter(state);
  const isOwn = User.own.hasPrivilegeSharedTrainer(state) ? Number(trainer) === User.signedInId(state) : !trainer;
  return view === 'activeClient' && isOwn && !Object.values(others).some(Boolean);
}
