import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { unitsShort } from '@/base/settings/units';
import { withUploadBanner } from '@/feature/files/ui/UploadBanner';
import { getTotalUnreadCount } from '@/feature/messenger/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { MyGroups } from '@/feature/userGroups/ui/MyGroups';
import { selectedTab } from '@/navigation/tabs/selectors';
import { ActionSectionTitle } from '@/ui/components/ActionSectionTitle';
import { ListDivider } from '@/ui/components/list/ListParts';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { timeline as texts } from '@/ui/texts/activity';
import { colors } from '@/ui/theme/colors';
import { getTimelineList, getTimelineListOnStartReached, openTimelineFilterScreen } from '../actions';
import { getActivities, type ShownActivity } from '../sentences';
import { ActivityRow } from './ActivityRow';

function Empty() {
  const view = useAppSelector((state) => state.timelineFilter.view);
  const hasClients = useAppSelector((state) => User.clients(state).length > 0);
  if (view === 'all') return <NullScreen type="timelineEntireBusiness" />;
  return <NullScreen type={hasClients ? 'timelineMyClients' : 'assignedClients'} />;
}

function Heading() {
  const dispatch = useDispatch();
  const isRegular = useAppSelector(User.own.isRegularTrainer);
  const filter = { text: texts.filterBy.toUpperCase(), onPress: () => dispatch(openTimelineFilterScreen()) };
  return (
    <View style={styles.heading}>
      <MyGroups insets={16} />
      <View style={styles.line} />
      <ActionSectionTitle title={texts.header.toUpperCase()} action={isRegular ? undefined : filter} />
    </View>
  );
}

const Divider = () => <ListDivider offset={64} />;
const renderRow = ({ item }: { item: ShownActivity }) => <ActivityRow item={item} />;
/** A day's habits have ids of their own, which other activities may have, too. */
const toKey = ({ id, user }: ShownActivity) => `timeline_${user?.activityIcon.type}_${id}`;

/** What a trainer sees first: the groups, and what clients have done. */
function Timeline() {
  const dispatch = useDispatch();
  const { timelineData: data, inProgress, indicatorDirection } = useAppSelector((state) => state.timeline);
  const units = useAppSelector(unitsShort);
  const activities = useMemo(() => data && getActivities(data, units), [data, units]);
  const isFocused = useAppSelector((state) => state.nav.index === 0 && selectedTab(state) === 'Overview');

  const enter = useEffectEvent(() => dispatch(getTimelineListOnStartReached()));
  const isEntered = useRef(true);
  useEffect(() => {
    dispatch(getTimelineList('older', 0));
  }, [dispatch]);
  useEffect(() => {
    if (isFocused && !isEntered.current) enter();
    isEntered.current = isFocused;
  }, [isFocused]);

  const refresh = () => {
    dispatch(getTimelineListOnStartReached());
    dispatch(userGroupGetList());
    dispatch(getTotalUnreadCount());
  };
  const isLoadingOlder = inProgress && indicatorDirection === 'older';
  const hasRows = Boolean(activities?.length);
  return (
    <RefreshIndicator
      refreshing={inProgress && !(isLoadingOlder && hasRows)}
      refreshingDown={isLoadingOlder && hasRows}
    >
      {activities && (
        <FlatList
          data={activities}
          keyExtractor={toKey}
          renderItem={renderRow}
          ItemSeparatorComponent={Divider}
          ListHeaderComponent={Heading}
          ListEmptyComponent={Empty}
          contentContainerStyle={styles.content}
          refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
          onEndReachedThreshold={0.5}
          onEndReached={() => hasRows && !inProgress && dispatch(getTimelineList('older'))}
        />
      )}
    </RefreshIndicator>
  );
}

export default withUploadBanner(Timeline);

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: colors.white },
  heading: { paddingTop: 16, paddingHorizontal: 16 },
  line: { height: StyleSheet.hairlineWidth, marginVertical: 16, backgroundColor: colors.listSeparatorColor },
});
