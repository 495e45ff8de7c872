import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Header, buildHeaderProps } from '@/navigation/bar/Header';
import { navbarImages } from '@/navigation/bar/barImages';
import { BackButton, NavbarItem } from '@/navigation/bar/items';
import { navigateBack } from '@/navigation/actions';
import { ListSection } from '@/ui/components/list/ListSection';
import { ListDivider } from '@/ui/components/list/ListParts';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useAppSelector } from '@/ui/store';
import { notificationCenterStrings } from '@/ui/texts/activity';
import { colors } from '@/ui/theme/colors';
import {
  clearNotificationData,
  extendNotificationCenter,
  openNotificationFilterScreen,
  refreshNotificationCenter,
  setRead,
} from './actions';
import { NotificationRow, TEXT_OFFSET } from './NotificationRow';
import { shownItems, shownView } from './selectors';

const { status, filter, actions } = notificationCenterStrings;

/** The user's notifications, all of them or the unread ones. */
export default function NotificationCenter() {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const view = useAppSelector(shownView);
  const isRefreshing = useAppSelector(
    ({ notificationCenterReducer: center }) => center.refreshing && !center.inProgress,
  );
  const isExtending = useAppSelector(({ notificationCenterReducer }) => notificationCenterReducer.inProgress);

  const goBack = () => {
    dispatch(clearNotificationData());
    dispatch(navigateBack());
  };
  const showMenu = buildActionSheet(
    [{ option: actions.readAll, action: () => dispatch(setRead()) }, { option: actions.cancel }],
    showSheet,
  );
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: 'Notifications',
          headerLeft: <BackButton onPress={goBack} />,
          headerRight: <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />,
        })}
      />
      <ListSection
        title={status[view]}
        action={{ text: filter.filterBy, onPress: () => dispatch(openNotificationFilterScreen()) }}
      />
      <RefreshIndicator refreshingUp={isRefreshing} refreshingDown={isExtending}>
        {!isRefreshing && <NotificationList />}
      </RefreshIndicator>
    </View>
  );
}

function NotificationList() {
  const dispatch = useDispatch();
  const view = useAppSelector(shownView);
  const items = useAppSelector(shownItems);
  const hasFailed = useAppSelector(({ notificationCenterReducer }) => notificationCenterReducer.error);
  const mayExtend = useAppSelector(
    ({ notificationCenterReducer: center }) => center.enableExtend && !center.refreshing && !center.inProgress,
  );
  /** The end came into sight while nothing could be loaded: the list does not tell it twice. */
  const isWaiting = useRef(false);
  useEffect(() => {
    if (!mayExtend || !isWaiting.current) return;
    isWaiting.current = false;
    dispatch(extendNotificationCenter());
  }, [mayExtend, dispatch]);
  const refresh = () => dispatch(refreshNotificationCenter());
  if (hasFailed) return <NullScreen type="connection" onRetry={refresh} />;
  if (items.length === 0)
    return <NullScreen type={view === 'unread' ? 'unreadNotificationCenter' : 'notificationCenter'} />;
  return (
    <FlatList
      data={items}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <NotificationRow item={item} />}
      ItemSeparatorComponent={Separator}
      refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
      onEndReachedThreshold={0.5}
      onEndReached={() => {
        if (mayExtend) dispatch(extendNotificationCenter());
        else isWaiting.current = true;
      }}
    />
  );
}

const Separator = () => <ListDivider offset={TEXT_OFFSET} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
