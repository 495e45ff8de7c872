import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import type { UserSettings } from '@/base/settings/model';
import { useAppSelector } from '@/ui/store';
import { saveUserSettings } from '../actions';

/** The signed-in user's settings, and how to change them. What is shown changes once it is saved. */
export function useOwnSettings() {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const settings = useAppSelector(User.own.settings);
  const save = (userSettings: UserSettings) => void dispatch(saveUserSettings({ userid, userSettings }));
  return { settings, save };
}
