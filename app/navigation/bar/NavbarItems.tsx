import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { refreshCalendarTap } from '@/feature/calendar/actions';
import { getFilterBadgeCount } from '@/feature/clients/filterModel';
import { openNotificationCenter } from '@/notifications/center/actions';
import { useAppSelector } from '@/ui/store';
import { selectedTab } from '../tabs/selectors';
import { FilterBadge, NotificationBadge, Type } from './Badge';
import { navbarItemImages } from './barImages';
import { NavbarContainer, NavbarItem, NavbarText } from './items';
import { navbarEvents } from './navbarEvents';

/** Lets a trainer switch between the own account and that of the last client. */
export function LeftNavbarItems({ onPress }: { onPress: () => void }) {
  const hasClient = useAppSelector((state) => User.isTrainer(state) && Boolean(state.session.cachedUserId));
  const isChoosingType = useAppSelector((state) => state.clientList.showClientTypeMenu);
  return hasClient ? (
    <NavbarContainer>
      <NavbarItem
        icon={navbarItemImages.menu}
        label="Switch account"
        onPress={onPress}
        disableInteraction={isChoosingType}
      />
    </NavbarContainer>
  ) : null;
}

function CalendarItems() {
  const dispatch = useDispatch();
  return (
    <>
      <NavbarItem icon={navbarItemImages.calendarToday} label="Today" onPress={navbarEvents.moveToToday} />
      <NavbarItem icon={navbarItemImages.refresh} label="Refresh" onPress={() => dispatch(refreshCalendarTap())} />
    </>
  );
}

function FilterItem() {
  const isChoosingType = useAppSelector((state) => state.clientList.showClientTypeMenu);
  const isSearching = useAppSelector((state) => state.clientList.searchTerm !== '');
  const count = useAppSelector((state) => getFilterBadgeCount(state.clientList.appliedFilter));
  return (
    <View>
      <NavbarItem
        icon={navbarItemImages.btnFilter}
        label="Filter"
        onPress={navbarEvents.openClientFilter}
        disableInteraction={isChoosingType || isSearching}
      />
      {count > 0 && (
        <View style={styles.filterBadge}>
          <FilterBadge count={count} disable={isSearching} />
        </View>
      )}
    </View>
  );
}

function NotificationItem() {
  const dispatch = useDispatch();
  const hasNews = useAppSelector((state) => User.own.hasNewNotificationFlag(state));
  return (
    <View>
      <NavbarItem
        icon={navbarItemImages.notificationBell}
        label={hasNews ? 'Notifications, new' : 'Notifications'}
        onPress={() => dispatch(openNotificationCenter())}
      />
      {hasNews && (
        <View style={styles.notificationBadge}>
          <NotificationBadge count={0} type={Type.navBar} />
        </View>
      )}
    </View>
  );
}

function ItemsOfTab() {
  const tab = useAppSelector(selectedTab);
  const isTrainer = useAppSelector(User.isTrainer);
  const isInSession = useAppSelector(User.isSwitchIntoSession);
  if (tab === 'Calendar' || tab === 'Appts') return <CalendarItems />;
  if (tab === 'Messenger' && isTrainer) {
    return (
      <NavbarItem icon={navbarItemImages.newMessage} label="New message" onPress={navbarEvents.newMessageCompose} />
    );
  }
  if (tab === 'Clients') return <FilterItem />;
  return !isInSession && (tab === 'Overview' || tab === 'Dash') ? <NotificationItem /> : null;
}

/** What the selected tab offers. */
export const RightNavbarItems = () => (
  <NavbarContainer>
    <ItemsOfTab />
  </NavbarContainer>
);

/** @public */
export function TitleNavbarItems({ defaultTitle = '' }: { defaultTitle?: string }) {
  const tab = useAppSelector(selectedTab);
  return (
    <NavbarContainer>
      <NavbarText text={tab === 'Messenger' ? 'Messenger' : defaultTitle} />
    </NavbarContainer>
  );
}

const styles = StyleSheet.create({
  filterBadge: { pointerEvents: 'none', position: 'absolute', top: 0, right: 4 },
  notificationBadge: { pointerEvents: 'none', position: 'absolute', top: 9, right: 8 },
});
