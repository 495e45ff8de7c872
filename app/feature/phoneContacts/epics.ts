/*
 * Answers a request by reading the phone's contacts, storing them sorted and then opening their
 * list, so the screen finds its data in place. A failure shows a message and does not navigate.
 */
import { defer, exhaustMap, mergeMap } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { navigateTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import { readContacts } from '@/platform/contacts';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { fetchContactListSuccess, openContactList } from './actions';
import { READING_CONTACTS, sortPhoneContacts } from './model';

/** Opens the phone's contacts. */
export const phoneContactsEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openContactList),
    exhaustMap(() => {
      // While this runs, `exhaustMap` drops further requests, so a double tap opens one list.
      // `defer` makes a throw or a rejected promise reach `orFail` as a stream error.
      const opened$ = defer(readContacts).pipe(
        mergeMap((people) => [
          fetchContactListSuccess(sortPhoneContacts(people)),
          navigateTo('ContactList', { title: 'ContactList', transition: { type: 'slideHorizontal' } }),
        ]),
        orFail(() => [showInfo('', dialogs.errorRetrieve)]),
      );
      return whileBusy(READING_CONTACTS, steer(store, opened$));
    }),
  );
