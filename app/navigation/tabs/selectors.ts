import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { ScreenType } from './reducer';

/** Which of the three main screens the user has. */
const mainScreenType = (state: RootState): ScreenType => {
  if (User.isSwitchIntoSession(state)) return 'clientSession';
  return User.isTrainer(state) ? 'trainer' : 'client';
};

/** The tab that the user's main screen shows; absent before it was shown. */
export function selectedTab(state: RootState): string | undefined {
  const tabs = state.mainScreenNav[mainScreenType(state)];
  return tabs?.routes?.[tabs.index]?.key;
}
