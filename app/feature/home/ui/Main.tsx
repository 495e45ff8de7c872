import type { ScreenProps } from '@/navigation/model';
import { useAppSelector } from '@/ui/store';
import { withoutTab } from '../tabsModel';
import { clientTabs } from './clientTabs';
import { MainScreen } from './MainScreen';
import { MorePlaceholder, TabPlaceholder } from './TabPlaceholder';

const tabs = {
  ...clientTabs,
  Messenger: { screen: () => <TabPlaceholder type="messages" title="Messenger" /> },
  More: { screen: MorePlaceholder },
};
/** The trainer's picture above the screens already leads to the only thread. */
const tabsWithOneThread = withoutTab(tabs, 'Messenger');

/** The home of a client. */
export default function Main(props: ScreenProps<'Main'>) {
  const hasThreads = useAppSelector((state) => state.messenger.messengerThreads.length > 1);
  return <MainScreen {...props} routeName="Main" screenType="client" tabs={hasThreads ? tabs : tabsWithOneThread} />;
}
