import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { closeSession, openSession } from '@/base/session/actions';
import { navbarEvents, SHOW_SWITCH_MENU } from '@/navigation/bar/navbarEvents';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Layer } from '@/ui/components/overlay/Layer';
import { Backdrop } from '@/ui/components/sheet/Backdrop';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { SwitchIntoMenuRow } from './SwitchIntoMenuRow';

/** So far the app gives way to it. */
const WIDTH = 286;
const DURATION = 300;

/** What happens once the menu is out of sight. */
type Step = 'forget' | 'keep' | 'open';

/** Lets a trainer go from the own account to that of the last client, and back. */
export default function SwitchIntoMenu() {
  const dispatch = useDispatch();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const isInSession = useAppSelector(User.isSwitchIntoSession);
  const clientId = useAppSelector((state) => state.session.cachedUserId ?? undefined);
  const trainer = useAppSelector((state) => User.profile(state, User.signedInId(state)));
  const client = useAppSelector((state) => (clientId ? User.profileById(state, clientId) : undefined));
  const shown = useAnimatedValue(0);
  const [isMounted, setMounted] = useState(navbarEvents.isSwitchMenuOpen);
  const step = useRef<Step>(null);

  const onHidden = () => {
    setMounted(false);
    if (step.current === 'forget') dispatch(closeSession());
    if (step.current === 'keep') dispatch(closeSession(clientId));
    if (step.current === 'open' && clientId) dispatch(openSession(clientId, 'switchInto'));
    step.current = null;
    // Also after a step: it may fail, and then the same screen stays.
    navbarEvents.hideSwitchIntoMenu();
  };
  const slide = useEffectEvent(() => {
    const isOpen = navbarEvents.isSwitchMenuOpen();
    timing(shown, Number(isOpen), DURATION).start(({ finished }) => {
      if (finished && !isOpen) onHidden();
    });
  });
  useEffect(() => {
    const leave = navbarEvents.on(SHOW_SWITCH_MENU, () => {
      if (navbarEvents.isSwitchMenuOpen()) setMounted(true);
      slide();
    });
    if (navbarEvents.isSwitchMenuOpen()) slide();
    return () => {
      leave();
      if (!navbarEvents.isSwitchMenuOpen()) return;
      // Another screen has taken the place of this one: the app must move back.
      navbarEvents.showSwitchIntoMenu();
      navbarEvents.hideSwitchIntoMenu();
    };
  }, []);

  /** The same event moves the app back. */
  const hide = () => {
    if (navbarEvents.isSwitchMenuOpen()) navbarEvents.showSwitchIntoMenu();
  };
  const hideAnd = (next: Step) => () => {
    step.current ??= next;
    hide();
  };
  const forget = () => {
    step.current = 'forget';
    setTimeout(hide, DURATION);
  };
  useBackButton(hide, isMounted);
  if (!isMounted) return null;
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <Layer aria-label="Switch account" style={StyleSheet.absoluteFill}>
      <Backdrop shown={shown} color={colors.black} opacity={0.6} onPress={hide} />
      <Animated.View style={[styles.panel, { paddingTop: top, transform: [{ translateX }] }]}>
        <SwitchIntoMenuRow
          title="Trainer"
          name={User.userName(trainer)}
          profileIconUrl={trainer.profileIconUrl ?? null}
          isSelected={!isInSession}
          onPress={isInSession ? hideAnd('keep') : hide}
        />
        <SwitchIntoMenuRow
          title="Client"
          name={client ? User.userName(client) : ''}
          profileIconUrl={client?.profileIconUrl ?? null}
          isSelected={isInSession}
          onPress={isInSession ? hide : hideAnd('open')}
          onClose={forget}
        />
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, top: 0, bottom: 0, width: WIDTH, backgroundColor: colors.white },
});
