import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { Header, buildHeaderProps } from '@/navigation/bar/Header';
import { navbarImages } from '@/navigation/bar/barImages';
import { BackButton, NavbarItem } from '@/navigation/bar/items';
import { navigateBack } from '@/navigation/actions';
import { ListSection } from '@/ui/components/list/ListSection';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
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
import { MARKING, NOTIFICATIONS } from './model';
import { NotificationRow, TEXT_OFFSET } from './NotificationRow';
import { shownItems, shownTotal, shownView } from './selectors';

const { status, filter, actions } = notificationCenterStrings;

/** The user's notifications, all of them or the unread ones. */
export default function NotificationCenter() {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const view = useAppSelector(shownView);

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
      <NotificationList />
    </View>
  );
}

function NotificationList() {
  const dispatch = useDispatch();
  const view = useAppSelector(shownView);
  const items = useAppSelector(shownItems);
  const total = useAppSelector(shownTotal);
  const { loading, failed } = usePages(NOTIFICATIONS);
  const isMarking = useIsBusy(MARKING);
  const refresh = () => dispatch(refreshNotificationCenter());
  return (
    <PagedRows
      rows={items}
      foundBy={view}
      Row={NotificationRow}
      Separator={Separator}
      empty={<NullScreen type={view === 'unread' ? 'unreadNotificationCenter' : 'notificationCenter'} />}
      isComplete={total <= items.length}
      loading={loading}
      failed={failed}
      mayExtend={!isMarking}
      onRefresh={refresh}
      onExtend={() => dispatch(extendNotificationCenter())}
    />
  );
}

const Separator = () => <ListDivider offset={TEXT_OFFSET} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
