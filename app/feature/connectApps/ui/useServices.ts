import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { updateUserProfile } from '@/feature/profile/actions';
import { getUserSettings } from '@/feature/settings/actions';
import { onAppStateChange } from '@/platform/appState';
import { useAppSelector } from '@/ui/store';

/**
 * Which services the signed-in user has connected. That is asked for anew, also when the user comes back from the phone's
 * browser, which may have changed it.
 */
export function useServices({ isAsked = true }: { isAsked?: boolean } = {}) {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const settings = useAppSelector(User.own.settings);
  const isOnline = useAppSelector(({ connectivityState }) => connectivityState.connectivityInfo);
  useEffect(() => {
    if (!isAsked) return;
    const ask = () => {
      dispatch(getUserSettings({ userid }));
      dispatch(updateUserProfile(userid));
    };
    ask();
    return onAppStateChange((state) => state === 'active' && ask());
  }, [dispatch, userid, isAsked]);
  return { dispatch, userid, settings, isOnline };
}
