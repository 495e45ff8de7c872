import { createElement, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { isDeepEqual } from '@/core/isDeepEqual';
import { clearHistoryRoute, replaceTo } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { NavigationFocusEvents } from '@/navigation/NavigationFocusEvents';
import { mainScreenNav } from '@/navigation/tabs/actions';
import type { ScreenType } from '@/navigation/tabs/reducer';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScreenContext } from '@/ui/components/screenContext';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { OPENING_ACCOUNT } from '@/base/session/model';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { findTabs, listsTabs, toTabState, type MainTabs } from '../tabsModel';
import { MainHeader } from './MainHeader';
import { MainTabBar, type TabBadges } from './MainTabBar';
import { TabPage, TabPages } from './TabPage';

type MainRoute = 'Main' | 'SessionMain' | 'TrainerMain';

interface Props extends ScreenProps<MainRoute> {
  routeName: MainRoute;
  /** Under which the open tab is saved. */
  screenType: ScreenType;
  tabs: MainTabs;
}

/** Groups are on a client's dashboard and in a trainer's overview. Inside a client's account nothing is counted. */
function useBadges(screenType: ScreenType): TabBadges {
  const privateMessages = useAppSelector((state) => state.messenger.totalUnreadCount);
  const groupMessages = useAppSelector((state) => state.userGroups.totalUnreadCount);
  if (screenType === 'clientSession') return {};
  return { Messenger: privateMessages, Dash: groupMessages, Overview: groupMessages };
}

/** Where a signed-in user is at home: a bar, tabs, and the screen of the open tab. */
export function MainScreen({ routeName, routeKey, params, screenType, tabs }: Props) {
  const dispatch = useDispatch();
  const saved = useAppSelector((state) => state.mainScreenNav[screenType], isDeepEqual);
  const screen = useContext(ScreenContext);
  const inProgress = useIsBusy(OPENING_ACCOUNT);
  const badges = useBadges(screenType);
  const { names, index } = findTabs(tabs, saved);
  const openName = names[index] ?? '';
  const open = tabs[openName];
  const save = (position: number) => dispatch(mainScreenNav(toTabState(names, position), screenType));

  // Who opens a tab by its name must find it among the saved ones, also after a tab has come or gone.
  const isSaved = listsTabs(saved, names);
  const hasShown = useRef(false);
  const tellOfTabs = useEffectEvent(() => {
    if (hasShown.current && isSaved) return;
    hasShown.current = true;
    save(index);
  });
  useEffect(() => tellOfTabs(), [isSaved]);

  // A tab is drawn from its first visit on.
  const [visited, setVisited] = useState([openName]);
  if (!visited.includes(openName)) setVisited([...visited, openName]);

  const onFocus = () => {
    const { clearRoutesAfterNavigation, replaceToAfter, transition: _transition, ...lasting } = params;
    if (clearRoutesAfterNavigation) dispatch(clearHistoryRoute());
    if (replaceToAfter) dispatch(replaceTo(routeName, lasting, routeKey));
  };
  const onPress = (position: number) => {
    const action = tabs[names[position] ?? '']?.action;
    if (action) dispatch(action);
    else if (position !== index) save(position);
  };
  return (
    <View style={styles.screen}>
      <NavigationFocusEvents onDidFocus={onFocus} />
      <MainHeader title={open?.title ?? openName} isReplaceable={open?.title === undefined} />
      <TabPages>
        {names.flatMap((name) => {
          const tab = tabs[name];
          return tab && visited.includes(name)
            ? [
                <TabPage key={name} isShown={name === openName}>
                  <ScreenContext value={{ ...screen, isCovered: screen.isCovered || name !== openName }}>
                    {createElement(tab.screen)}
                  </ScreenContext>
                </TabPage>,
              ]
            : [];
        })}
      </TabPages>
      <MainTabBar
        tabs={names.map((name) => ({ name, label: tabs[name]?.label ?? name }))}
        selected={index}
        badges={badges}
        onPress={onPress}
      />
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
