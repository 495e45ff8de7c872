import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { unitsShort } from '@/base/settings/units';
import { createKeeper } from '@/core/keepSame';
import { withUploadBanner } from '@/feature/files/ui/UploadBanner';
import { getTotalUnreadCount } from '@/feature/messenger/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { MyGroups } from '@/feature/userGroups/ui/MyGroups';
import { selectedTab } from '@/navigation/tabs/selectors';
import { ActionSectionTitle } from '@/ui/components/ActionSectionTitle';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { timeline as texts } from '@/ui/texts/activity';
import { colors } from '@/ui/theme/colors';
import {
  getNewerActivities,
  getTimelineList,
  getTimelineListOnStartReached,
  openTimelineFilterScreen,
} from '../actions';
import { ACTIVITIES } from '../model';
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

/** What a trainer sees first: the groups, and what clients have done. */
function Timeline() {
  const dispatch = useDispatch();
  const { timelineData, isComplete } = useAppSelector((state) => state.timeline);
  const { loading, failed } = usePages(ACTIVITIES);
  const view = useAppSelector((state) => state.timelineFilter.view);
  const units = useAppSelector(unitsShort);
  const [keep] = useState(() => createKeeper<ShownActivity>());
  const rows = keep(getActivities(timelineData, units));
  const isFocused = useAppSelector((state) => state.nav.index === 0 && selectedTab(state) === 'Overview');

  const enter = useEffectEvent(() => dispatch(getTimelineListOnStartReached()));
  const isEntered = useRef(true);
  useEffect(() => {
    dispatch(getNewerActivities());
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
  return (
    <PagedRows
      header={<Heading />}
      rows={rows}
      keyOf={({ key }) => key}
      foundBy={view}
      Row={ActivityRow}
      Separator={Divider}
      empty={<Empty />}
      isComplete={isComplete}
      loading={loading}
      failed={failed}
      onRefresh={refresh}
      onExtend={() => dispatch(getTimelineList('next'))}
    />
  );
}

export default withUploadBanner(Timeline);

const styles = StyleSheet.create({
  heading: { paddingTop: 16, paddingHorizontal: 16 },
  line: { height: StyleSheet.hairlineWidth, marginVertical: 16, backgroundColor: colors.listSeparatorColor },
});
