import { concat, EMPTY, finalize, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import { toRefuse } from './change';
import type { Action } from './epic';
import { orFail } from './orFail';
import { getErrorResponseData } from './request';

interface Steps<Request, Choice> {
  /** What is stored now. */
  read: (request: Request) => Choice;
  /** What this tap makes of the last choice. */
  choose: (request: Request, last: Choice) => Choice;
  show: (choice: Choice) => Action;
  save: (choice: Choice) => Observable<unknown>;
}

/**
 * For marks that move at the tap, not when it is saved. One save runs at a time, and the last of what was chosen
 * meanwhile follows it, also when the save has failed. When the last one fails, that is told, and what was saved is shown
 * again.
 */
export function showThenSave<Request, Choice>({ read, choose, show, save }: Steps<Request, Choice>) {
  /** By now, while a save is under way. */
  let wanted: { choice: Choice } | null = null;
  const send = (choice: Choice, saved: Choice): Observable<Action> => {
    const end = (last: Choice, told$: ObservableInput<Action> = EMPTY) =>
      wanted && wanted.choice !== choice ? send(wanted.choice, last) : concat(of(show(last)), told$);
    return save(choice).pipe(
      mergeMap(() => end(choice)),
      orFail((error) => end(saved, toRefuse()(getErrorResponseData(error)))),
    );
  };
  return (request: Request): Observable<Action> => {
    const isSaving = wanted !== null;
    const saved = read(request);
    const choice = choose(request, wanted ? wanted.choice : saved);
    wanted = { choice };
    const shown$ = of(show(choice));
    return isSaving ? shown$ : concat(shown$, send(choice, saved)).pipe(finalize(() => (wanted = null)));
  };
}
