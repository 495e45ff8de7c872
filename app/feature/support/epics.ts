import { map, mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { saveAtService } from '@/base/saving/saveAtService';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { zendeskEmail as texts } from '@/ui/texts/support';
import { emailAppSupport, sendEmailToZendesk } from './actions';

export const emailAppSupportEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(emailAppSupport),
    map(({ payload: { subject } }) =>
      navigateTo('EmailAppSupport', { subject, transition: { type: 'slideVertical' } }),
    ),
  );

export const supportTicketEpic: AppEpic = (action$, _store, { SystemSupportService }) =>
  action$.pipe(
    ofAction(sendEmailToZendesk),
    mergeMap((action) =>
      saveAtService(
        action,
        () => SystemSupportService.send$(action.payload.body, action.payload.subject),
        () => {
          InfoBlock.showSentBlock();
          return [];
        },
        texts.errorMessage,
      ),
    ),
  );
