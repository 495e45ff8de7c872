import { mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { hideLoading, showLoading } from '@/feature/clients/actions';
import { LOADINGTYPE } from '@/feature/clients/listActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { fetchContactListSuccess, openContactList } from './actions';

/** Opens the phone's contacts. */
export const phoneContactsEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openContactList),
    mergeMap(({ payload: { contactList, transitionType: type = 'slideVertical' } }) => [
      showLoading(LOADINGTYPE.PULL_REFRESH),
      fetchContactListSuccess(contactList),
      navigateTo('ContactList', { title: 'ContactList', transition: { type } }),
      hideLoading(),
    ]),
  );
