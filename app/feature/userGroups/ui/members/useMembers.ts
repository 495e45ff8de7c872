import { useCallback, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useAppSelector } from '@/ui/store';
import { getUserList } from '../../actions';
import { busyMembers } from '../../model';

/** Who is in a group: as far as that is known, and loaded anew when the screen opens. */
export function useMembers(groupID: number) {
  const dispatch = useDispatch();
  const members = useAppSelector(({ userGroups }) => userGroups.members[groupID]);
  const isLoading = useIsBusy(busyMembers(groupID)) && !members;
  const load = useCallback(() => void dispatch(getUserList(groupID)), [dispatch, groupID]);
  useEffect(load, [load]);
  return { members, isLoading, hasFailed: useHasFailed(members !== undefined, isLoading), load };
}
