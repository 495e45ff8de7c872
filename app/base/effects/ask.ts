import { Observable } from 'rxjs';
import { showPromt } from '@/base/alerts/actions';
import type { AlertButton } from '@/platform/alert/types';
import type { Action } from './epic';

interface Answer extends Pick<AlertButton, 'style'> {
  text: string;
  /** What follows from it. */
  actions?: Action[];
}

/** Asks a question, and gives what follows from the answer that is chosen. */
export const ask = (title: string, message: string, answers: Answer[]): Observable<Action> =>
  new Observable((out) => {
    const choose = (actions: Action[]) => () => {
      for (const action of actions) out.next(action);
      out.complete();
    };
    out.next(
      showPromt(
        title,
        message,
        answers.map(({ actions = [], ...button }) => ({ ...button, onPress: choose(actions) })),
      ),
    );
  });
