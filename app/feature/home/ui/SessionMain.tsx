import type { ScreenProps } from '@/navigation/model';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { tabbedBar } from '@/ui/texts/dashboard';
import { openPmThread } from '@/feature/messenger/actions';
import { openProfile } from '@/feature/profile/actions';
import { OPEN_MODE } from '@/feature/profile/model';
import { clientTabs } from './clientTabs';
import { MainScreen } from './MainScreen';

const { mainPM, profile } = tabbedBar;
const Nothing = () => null;

const tabs = {
  ...clientTabs,
  MainPM: { screen: Nothing, label: mainPM, action: openPmThread() },
  ClientProfile: {
    screen: Nothing,
    label: profile,
    action: openProfile(null, 'slideHorizontal', OPEN_MODE.SWITCH_INTO, EVENT_FROM.SWITCH_INTO_TAB),
  },
};

/** The home of a trainer who works inside a client's account. */
export default function SessionMain(props: ScreenProps<'SessionMain'>) {
  return <MainScreen {...props} routeName="SessionMain" screenType="clientSession" tabs={tabs} />;
}
