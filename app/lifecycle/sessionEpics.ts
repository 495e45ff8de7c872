import { EMPTY, merge, mergeMap, of } from 'rxjs';
import { noOp } from '@/core/actions';
import { appVersion, SessionTimeoutSeconds, userVoiceReminderUrl } from '@/core/config';
import { ofAction } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { showPromt } from '@/base/alerts/actions';
import { showAlert } from '@/platform/alert';
import { canOpenLink, openLink } from '@/platform/links';
import type { AppEpic } from '@/root/types';
import { getTimeStamp } from '@/ui/format/dateHelper';
import { dayjs } from '@/ui/format/day';
import { dialogs } from '@/ui/texts/dialogs';
import { userVoiceReminder } from '@/ui/texts/support';
import {
  saveSessionTimeStamp,
  sessionCheckIn,
  sessionCheckOut,
  storeUserSessionCount,
  userSetSessionCount,
} from './actions';
import { qdUsageThrowEvent } from './usageActions';
import { EVENT_ACTION } from './usageModel';

/** A time that is missing or cannot be read is long ago. */
const isOver = (timeStamp: string | null) => !(timeStamp && dayjs().diff(timeStamp, 'second') < SessionTimeoutSeconds);

export const sessionCheckEpics: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(sessionCheckIn),
      mergeMap(() => {
        const state = store.getState();
        if (!User.signedInId(state)) return EMPTY;
        const isNew = isOver(state.appState.sessionTimeStamp);
        return of(
          isNew ? qdUsageThrowEvent(EVENT_ACTION.NEWSESSION, { fullVersion: appVersion }) : noOp(),
          isNew ? userSetSessionCount() : noOp(),
          saveSessionTimeStamp(getTimeStamp()),
        );
      }),
    ),
    action$.pipe(
      ofAction(sessionCheckOut),
      mergeMap(() => (User.signedInId(store.getState()) ? of(saveSessionTimeStamp(getTimeStamp())) : EMPTY)),
    ),
  );

async function openVotePage(page: string): Promise<void> {
  if (!(await canOpenLink(page))) throw new Error('No app opens the page');
  await openLink(page);
}

/** At the start of a user's tenth and hundred-and-first session. */
const COUNTS_BEFORE_VOTE = [9, 100];

export const sessionCountEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(userSetSessionCount),
    mergeMap(() => {
      const state = store.getState();
      const userID = User.signedInId(state);
      const counted = storeUserSessionCount(userID);
      if (!COUNTS_BEFORE_VOTE.includes(state.sessionCount[userID] ?? 0)) return of(counted);
      const { title, message, no, yes } = userVoiceReminder;
      const page = User.isTrainer(state) ? userVoiceReminderUrl.trainerUrl : userVoiceReminderUrl.clientUrl;
      const vote = () => void openVotePage(page).catch(() => showAlert(dialogs.errorOpenLink));
      return of(
        counted,
        showPromt(title, message, [
          { text: no, style: 'cancel' },
          { text: yes, onPress: vote },
        ]),
      );
    }),
  );
