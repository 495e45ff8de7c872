import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { composeNewMessage } from '@/feature/messenger/actions';
import { navbarEvents, NEW_MESSAGE_COMPOSE } from '@/navigation/bar/navbarEvents';
import type { ScreenProps } from '@/navigation/model';
import { lazyView } from '@/ui/components/lazyView';
import { messenger } from '@/ui/texts/messenger';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { withoutTab } from '../tabsModel';
import { MainScreen } from './MainScreen';

const ApptsTab = lazyView(() => import('@/feature/appointments/ui/ApptsTab'));
const ClientsTab = lazyView(() => import('@/feature/clients/ui/ClientsTab'));
const MessengerTab = lazyView(() => import('@/feature/messenger/ui/threads/MessengerTab'));
const MessengerFilterDropdown = lazyView(() => import('@/feature/messenger/ui/threads/MessengerFilterDropdown'));
const Overview = lazyView(() => import('@/feature/timeline/ui/Overview'));
const TrainerMoreScreen = lazyView(() => import('@/feature/settings/ui/more/TrainerMoreScreen'));
const ClientTypeHeader = lazyView(() => import('@/feature/clients/ui/ClientTypeHeader'));

const tabs = {
  Overview: { screen: Overview },
  Clients: { screen: ClientsTab, title: <ClientTypeHeader /> },
  Appts: { screen: ApptsTab },
  Messenger: { screen: MessengerTab, label: messenger.tabBarLabel, title: <MessengerFilterDropdown /> },
  More: { screen: TrainerMoreScreen },
};
const tabsWithoutAppointments = withoutTab(tabs, 'Appts');

/** The home of a trainer. */
export default function TrainerMain(props: ScreenProps<'TrainerMain'>) {
  const dispatch = useDispatch();
  // Here and not in the tab, whose code may come after the first touch.
  useEffect(
    () =>
      navbarEvents.on(NEW_MESSAGE_COMPOSE, () => {
        dispatch(composeNewMessage({ type: 'newMessageCompose' }));
      }),
    [dispatch],
  );
  const hasAppointments = useAppSelector((state) => Boolean(User.own.groupSettings(state).addons?.appointment));
  const shown = hasAppointments ? tabs : tabsWithoutAppointments;
  return <MainScreen {...props} routeName="TrainerMain" screenType="trainer" tabs={shown} />;
}
