import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { getUserSettings } from '@/feature/settings/actions';
import { useAppSelector } from '@/ui/store';

/** Which services the signed-in user has connected. The phone's browser may have changed that: it is asked for anew. */
export function useServices({ isAsked = true }: { isAsked?: boolean } = {}) {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const settings = useAppSelector(User.own.settings);
  const isOnline = useAppSelector(({ connectivityState }) => connectivityState.connectivityInfo);
  useEffect(() => {
    if (isAsked) dispatch(getUserSettings({ userid }));
  }, [dispatch, userid, isAsked]);
  return { dispatch, userid, settings, isOnline };
}
