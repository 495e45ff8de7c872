import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useClientID } from '@/navigation/useClientID';
import { useAppSelector } from '@/ui/store';
import { getUserProfiles } from '../actions';

/** For screens that need to know more of a client than whose they are: loads the profile if the app doesn't hold it. */
export function useProfileOf(userID: number) {
  const dispatch = useDispatch();
  const isHeld = useAppSelector((state) => User.profileById(state, userID) !== undefined);
  useEffect(() => {
    if (!isHeld) dispatch(getUserProfiles([userID]));
  }, [dispatch, userID, isHeld]);
  return useAppSelector((state) => User.profile(state, userID));
}

/** Of whoever the screen's data are of: heart rates go by it, also where a trainer looks at a client's. */
export function useAge(): number | null {
  const userID = useClientID();
  useProfileOf(userID);
  return useAppSelector((state) => User.age(state, userID));
}
