import { lazyView } from '@/ui/components/lazyView';
import { tabbedBar } from '@/ui/texts/dashboard';
import ClientDashboard from '@/feature/dashboard/ui/ClientDashboard';

const { plan } = tabbedBar;

/** What a client has, and a trainer inside the client's account as well. */
export const clientTabs = {
  Dash: { screen: ClientDashboard },
  Plans: { screen: lazyView(() => import('@/feature/trainingPlans/ui/PlansScreen')), label: plan, title: plan },
  Calendar: { screen: lazyView(() => import('@/feature/calendar/ui/CalendarScreen')) },
};
