import { defer, EMPTY, exhaustMap, map, mergeMap, of, switchMap, type Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { downloadInitData } from '@/feature/loginSequence/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { watchTop } from '@/navigation/watchTop';
import { openFile } from '@/platform/fileViewer';
import type { AppEpic } from '@/root/types';
import { attachment } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { getDocumentPath, isDocumentHere, MEAL_PLAN_TYPE, openingDocument } from './model';

const load: AppEpic = (action$, store, { mealPlanService }) =>
  action$.pipe(
    ofAction(downloadInitData, actions.fetchMealPlan),
    mergeMap((action) => {
      const wanted = actions.fetchMealPlan.match(action) ? action.payload.clientID : null;
      const userId = wanted || User.openAccountId(store.getState());
      return mealPlanService.get$(userId).pipe(
        map((answer) => actions.fetchMealPlanDataSuccess(answer, userId)),
        orFail(),
      );
    }),
  );

const openDocument: AppEpic = (action$, store, { mealPlanService, fileService }) =>
  action$.pipe(
    ofAction(actions.openPdfDoc),
    exhaustMap(() => {
      const state = store.getState();
      const userId = User.openAccountId(state);
      const plan = state.mealPlans.data[userId];
      if (!plan) return EMPTY;
      const path = getDocumentPath(userId);
      const isStillThere = watchTop(store);
      const isBuilt = plan.type === MEAL_PLAN_TYPE.EN;

      const open = (...whenOpen: Action[]): Observable<Action> =>
        defer(() => openFile(path, plan.mealPlanName)).pipe(
          mergeMap(() => [
            ...whenOpen,
            qdUsageThrowEvent(isBuilt ? EVENT_ACTION.MEALPLAN_EN_VIEW : EVENT_ACTION.MEALPLAN_QDZ_VIEW),
          ]),
          orFail(() => of(showInfo(dialogs.error, attachment.errorOnFileType))),
        );
      if (isDocumentHere(plan)) return open();

      const address$ = defer(() =>
        isBuilt
          ? mealPlanService.getPDFUrl$(userId).pipe(map(({ mealPlanPDFUrl }) => mealPlanPDFUrl))
          : fileService.getUrl$(plan.attachment?.attachmentID ?? 0).pipe(map(({ url }) => url)),
      );
      return whileBusy(
        openingDocument(userId),
        forShownUser(store, () => address$.pipe(switchMap((url) => fileService.getMealPdfFile$(path, url)))).pipe(
          mergeMap(({ status }) => {
            if (status !== 200) throw new Error(`The document came with status ${status}`);
            return isStillThere() ? open(actions.saveMealPlanPdfInfo(userId, plan.version)) : EMPTY;
          }),
          orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
        ),
      );
    }),
  );

export const mealPlanEpics = combineEpics(load, openDocument);
