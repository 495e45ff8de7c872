import { map } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { connectivityChange, saveConnectivityState } from './actions';

export const connectivityEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(connectivityChange),
    map(({ payload }) => saveConnectivityState(payload)),
  );
