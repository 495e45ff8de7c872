import { map, mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { emailAppSupport, sendEmailToZendesk } from './actions';

export const emailAppSupportEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(emailAppSupport),
    map(({ payload: { subject } }) =>
      navigateTo('EmailAppSupport', { subject, transition: { type: 'slideVertical' } }),
    ),
  );

export const supportTicketEpic: AppEpic = (action$, store, { SystemSupportService }) =>
  action$.pipe(
    ofAction(sendEmailToZendesk),
    mergeMap(({ payload: { body, subject } }) => {
      const isOpen = watchTop(store);
      return SystemSupportService.send$(body, subject).pipe(
        mergeMap(() => {
          InfoBlock.showSentBlock();
          return isOpen() ? [navigateBack()] : [];
        }),
        orFail(),
      );
    }),
  );
