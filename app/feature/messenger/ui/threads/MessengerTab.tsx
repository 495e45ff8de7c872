import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { wsCheck } from '@/live/actions';
import { observe, TAB_NAVIGATION } from '@/navigation/tabs/events';
import { selectedTab } from '@/navigation/tabs/selectors';
import { useAppSelector } from '@/ui/store';
import { getMessengerThreads, getTotalUnreadCount } from '../../actions';
import { threadsOf } from '../../selectors';
import { ClientSearchFilter } from './ClientSearchFilter';
import { firstThreads, ThreadList } from './ThreadList';

/** The user's private threads. A trainer can look for those with one client. */
export default function MessengerTab() {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const clientID = useAppSelector(({ messenger }) => messenger.requestParams.clientID);
  const isLoaded = useAppSelector(({ messenger }) => threadsOf(messenger, clientID).total !== null);
  const isTabOpen = useAppSelector((state) => selectedTab(state) === 'Messenger');

  const load = useEffectEvent(() => {
    dispatch(wsCheck());
    dispatch(firstThreads(null));
  });
  const enter = useEffectEvent(() => {
    dispatch(wsCheck());
    if (!isLoaded) dispatch(firstThreads(clientID));
  });
  useEffect(() => {
    load();
    return observe(TAB_NAVIGATION, ({ routeName }) => {
      if (routeName === 'Messenger') enter();
    });
  }, []);

  const list = <ThreadList clientID={clientID} onRefresh={() => dispatch(getTotalUnreadCount())} />;
  if (!isTrainer) return list;
  return (
    <ClientSearchFilter
      show={isTabOpen}
      selected={clientID}
      onChange={(client) => dispatch(getMessengerThreads({ clientID: client?.id ?? null, start: 0 }))}
    >
      {list}
    </ClientSearchFilter>
  );
}
