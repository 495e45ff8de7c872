import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { TabBarSpacer } from '@/feature/home/ui/addMenu/TabBarSpacer';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { NotificationBadge, Type } from '@/navigation/bar/Badge';
import { tabBarVisible, talkingHeadVisible } from '@/navigation/overlays';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { KeyboardListener } from '@/ui/components/keyboard/keyboard';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { talkingHeadPosition } from '@/base/talkingHead/actions';
import { openPmThreadById } from '../../actions';

/** So much lower it stands where there is no tab bar. */
const DROP = 32;

/** A client's trainer, at hand on most screens: a touch opens their private thread. */
export default function TalkingHead() {
  const trainerID = useAppSelector((state) => User.profile(state).trainerID);
  const isShown = useAppSelector(
    (state) => talkingHeadVisible(state) && !state.menu.isButtonActivated && state.talkingHeadVisibility.count === 0,
  );
  const isLow = useAppSelector((state) => !tabBarVisible(state));
  const [isKeyboardOpen, setKeyboardOpen] = useState(false);
  const drop = useAnimatedValue(0);
  const isDrawn = isShown && !isKeyboardOpen;
  // Its movement ends halfway when it goes: it moves on when it comes back.
  useEffect(() => timing(drop, isLow ? DROP : 0, 300, Easing.linear).start(), [drop, isLow, isDrawn]);
  return (
    <>
      <KeyboardListener onShow={() => setKeyboardOpen(true)} onHide={() => setKeyboardOpen(false)} />
      {trainerID && isDrawn && (
        <View style={styles.page}>
          <Animated.View style={[styles.corner, { transform: [{ translateY: drop }] }]}>
            <Head trainerID={trainerID} />
          </Animated.View>
          <TabBarSpacer />
        </View>
      )}
    </>
  );
}

function Head({ trainerID }: { trainerID: number }) {
  const dispatch = useDispatch();
  const profileIconUrl = useAppSelector((state) => User.profileById(state, trainerID)?.profileIconUrl);
  const unread = useAppSelector(({ messenger: { pmThread } }) => {
    // It may still be the thread with a former trainer.
    const isTheirs = pmThread.ccUsers?.some(({ id }) => id === trainerID);
    return isTheirs && pmThread.unread ? (pmThread.totalUnreadMessages ?? 0) : null;
  });
  return (
    <Touchable
      accessibilityLabel={unread === null ? 'Your trainer' : `Your trainer, ${unread} unread`}
      onPress={() => dispatch(openPmThreadById(trainerID))}
      onLayout={({ nativeEvent: { layout } }) => dispatch(talkingHeadPosition(layout.height))}
      style={styles.head}
    >
      <View style={styles.picture}>
        <ProfileImage size="talkingHead" profileIconUrl={profileIconUrl} borderColor={colors.white} />
      </View>
      {unread !== null && (
        <View style={styles.badge}>
          <NotificationBadge count={unread} type={Type.talkingHead} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  corner: { alignSelf: 'flex-end', marginRight: 16 },
  head: { paddingBottom: 16 },
  picture: { borderRadius: 24, boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)', elevation: 6 },
  badge: { position: 'absolute', top: -4, right: -4 },
});
