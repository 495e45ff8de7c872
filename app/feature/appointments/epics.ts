import { concat, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { ofAction, type Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem } from '@/feature/calendar/changeItem';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { appt } from '@/ui/texts/appointments';
import { dialogs } from '@/ui/texts/dialogs';
import { removeAppointment } from './actions';

/** Somebody would be at two places: the service says who. */
const OVERLAPS = [2100, 2103];

function tellNotSaved(refusal: Refusal): Action[] {
  const { code = 0, message } = refusal ?? {};
  return [showInfo(appt.errorUnableToSave, OVERLAPS.includes(code) ? message : '')];
}

const removeEpic: AppEpic = (action$, _store, { appointmentsService }) =>
  action$.pipe(
    ofAction(removeAppointment),
    checkConnectionBefore(({ payload: { id, deleteAction } }) => {
      const remove$ = changeItem(
        () => appointmentsService.removeAppointment$(id, deleteAction),
        () => {
          InfoBlock.showDeletedBlock();
          return [qdUsageThrowEvent(EVENT_ACTION.APPT_DELETE, { appointmentID: id, deleteAction })];
        },
        tellNotSaved,
      );
      return concat(of(navigateBack(), removeCalendarItem(id, 'appointment')), remove$);
    }, `${dialogs.errorSave}. ${dialogs.errorNoConnection}`),
  );

export const appointmentsEpic = removeEpic;
