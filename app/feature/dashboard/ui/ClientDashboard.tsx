import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useIsOnTop } from '@/navigation/focusEvents';
import { observe, TAB_NAVIGATION } from '@/navigation/tabs/events';
import { Icon } from '@/platform/icon';
import { Banner, bannerImages } from '@/ui/components/banner/Banner';
import { Label } from '@/ui/components/Label';
import { Later } from '@/ui/components/Later';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { SectionList } from '@/ui/components/scrolling';
import { SectionTitle } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { fitbit } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import * as User from '@/base/account/selectors';
import { dismissFitbitBanner, openFitbitConnectionScreen } from '@/feature/connectApps/actions';
import { getCurrentHabitsGoals } from '@/feature/habits/actions';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { MyGroups } from '@/feature/userGroups/ui/MyGroups';
import { openAchievement } from '../achievementLinks';
import type { Achievement } from '../achievements';
import { fetchClientDashData, getMyAccomplishments, getNextAccomplishments, refreshDashboard } from '../actions';
import { busyAchievements } from '../model';
import { achievementSections } from '../selectors';
import { AchievementItem } from './AchievementItem';
import { EmptySection } from './EmptySection';
import { MyProgress } from './myProgress/MyProgress';
import { ThingsToDo } from './thingsToDo/ThingsToDo';
import { useHasLoaded } from './useHasLoaded';

function CloseBanner() {
  const dispatch = useDispatch();
  const { color } = useTheme().buttons.link.text;
  return (
    <Touchable aria-label="Close" onPress={() => dispatch(dismissFitbitBanner())} style={styles.close}>
      <Icon source={bannerImages.close} color={color} style={styles.closeIcon} />
    </Touchable>
  );
}
const renderClose = () => <CloseBanner />;

/** The tracker must be connected again. */
function FitbitBanner() {
  const dispatch = useDispatch();
  const isShown = useAppSelector((state) => state.fitbit.displayFitbitBanner);
  if (!isShown) return null;
  return (
    <View style={styles.banner}>
      <Banner
        leftIcon={bannerImages.sleep}
        text={fitbit.banner}
        onBannerPress={() => dispatch(openFitbitConnectionScreen())}
        rightButtonComponent={renderClose}
      />
    </View>
  );
}

function Dashboard() {
  const dispatch = useDispatch();
  const sections = useAppSelector(achievementSections);
  const userID = useAppSelector(User.openAccountId);
  const isLoadingMore = useIsBusy(busyAchievements(userID, 'next'));
  const isKnown = useAppSelector((state) => state.clientDashboard.accomplishments.isComplete !== undefined);
  const isLoading = useIsBusy(busyAchievements(userID, 'first'));
  const hasLoaded = useHasLoaded(isLoading);
  const isClient = useAppSelector(User.isClient);
  const [isTabOpen, setTabOpen] = useState(true);
  const isOnTop = useIsOnTop();

  useEffect(() => {
    dispatch(getCurrentHabitsGoals());
    dispatch(fetchClientDashData());
    let wasOpen = true;
    // A start tells of its first tab, too, whose data are being loaded already: of none at first, then by its name.
    return observe(TAB_NAVIGATION, ({ routeName = 'Dash' }) => {
      const isOpen = routeName === 'Dash';
      if (isOpen && !wasOpen) dispatch(refreshDashboard());
      wasOpen = isOpen;
      setTabOpen(isOpen);
    });
  }, [dispatch]);

  // Whatever is saved on a screen above has the calendar loaded anew, and may change any of the figures. The answer can
  // come after that screen has closed.
  const calendarVersion = useAppSelector((state) => state.calendar.forceReload);
  const versionWhenLeft = useRef<number>(null);
  useEffect(() => {
    if (!isOnTop) versionWhenLeft.current ??= calendarVersion;
    if (!isOnTop || !isTabOpen || versionWhenLeft.current === null) return;
    if (versionWhenLeft.current === calendarVersion) return;
    versionWhenLeft.current = null;
    dispatch(refreshDashboard());
  }, [dispatch, isOnTop, isTabOpen, calendarVersion]);

  const open = (achievement: Achievement) => {
    const action = openAchievement(achievement);
    if (action) dispatch(action);
  };
  return (
    <View style={styles.page}>
      <RefreshIndicator refreshingDown={isLoadingMore}>
        <SectionList
          sections={sections}
          keyExtractor={({ id }) => String(id)}
          renderSectionHeader={({ section }) => <Label style={styles.day}>{section.title}</Label>}
          renderItem={({ item }) => <AchievementItem item={item} onPress={open} />}
          onEndReachedThreshold={0.5}
          onEndReached={() => sections.length > 0 && dispatch(getNextAccomplishments())}
          refreshControl={
            // The sections show for themselves that they load.
            <ThemedRefreshControl refreshing={false} onRefresh={() => dispatch(refreshDashboard(true))} />
          }
          ListHeaderComponent={
            <>
              <FitbitBanner />
              <ThingsToDo isFocused={isTabOpen && isOnTop} />
              <Later>
                {isClient && <MyGroups insets={16} />}
                <MyProgress />
                <SectionTitle>MY ACHIEVEMENTS</SectionTitle>
              </Later>
            </>
          }
          ListEmptyComponent={
            <Later>
              <EmptySection
                type="accomplishments"
                isLoading={isLoading || !(isKnown || hasLoaded)}
                onRetry={isKnown ? undefined : () => dispatch(getMyAccomplishments())}
              />
            </Later>
          }
          ListFooterComponent={<TalkingHeadSpacer />}
          contentContainerStyle={styles.content}
        />
      </RefreshIndicator>
    </View>
  );
}

/** The home of a client, also for a trainer inside the client's account. For another client it starts anew. */
export default function ClientDashboard() {
  return <Dashboard key={useAppSelector((state) => User.openAccountId(state))} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  /** Room for the button that adds things. */
  content: { paddingHorizontal: 16, paddingBottom: 88 },
  banner: { marginTop: 16 },
  day: { marginBottom: 12, fontSize: 13, lineHeight: 18, color: colors.gray },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: 13, height: 13 },
});
