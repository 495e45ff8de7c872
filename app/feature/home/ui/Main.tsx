import type { ScreenProps } from '@/navigation/model';
import { lazyView } from '@/ui/components/lazyView';
import { useAppSelector } from '@/ui/store';
import { hasMessagesTab, withoutTab } from '../tabsModel';
import { clientTabs } from './clientTabs';
import { MainScreen } from './MainScreen';

const MessengerTab = lazyView(() => import('@/feature/messenger/ui/threads/MessengerTab'));
const MoreScreen = lazyView(() => import('@/feature/settings/ui/more/MoreScreen'));

const tabs = {
  ...clientTabs,
  Messenger: { screen: MessengerTab },
  More: { screen: MoreScreen },
};
/** The trainer's picture above the screens already leads to the only thread. */
const tabsWithOneThread = withoutTab(tabs, 'Messenger');

/** The home of a client. */
export default function Main(props: ScreenProps<'Main'>) {
  const hasThreads = useAppSelector(hasMessagesTab);
  return <MainScreen {...props} routeName="Main" screenType="client" tabs={hasThreads ? tabs : tabsWithOneThread} />;
}
