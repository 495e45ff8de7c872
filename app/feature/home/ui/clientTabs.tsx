import { lazyView } from '@/ui/components/lazyView';
import { tabbedBar } from '@/ui/texts/dashboard';
import ClientDashboard from '@/feature/dashboard/ui/ClientDashboard';
import { TabPlaceholder } from './TabPlaceholder';

const { plan } = tabbedBar;

/** What a client has, and a trainer inside the client's account as well. */
export const clientTabs = {
  Dash: { screen: ClientDashboard },
  Plans: { screen: () => <TabPlaceholder type="plans" title={plan} />, label: plan, title: plan },
  Calendar: { screen: lazyView(() => import('@/feature/calendar/ui/CalendarScreen')) },
};
