import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { openLiveFeedList } from '@/feature/workout/actions';
import { useIsOnTop } from '@/navigation/focusEvents';
import { onAppStateChange } from '@/platform/appState';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { handleWodWorkoutStatus } from '../actions';
import { countBubbles, getDoingText, getDoneText, isWorkoutStatusKnown, workoutMembers } from '../workoutStatus';
import { LiveStatusBubble } from './LiveStatusBubble';

/** Milliseconds. */
const EVERY_30_SECONDS = 30_000;

interface Props {
  /** The post that brought the workout. */
  messageID: number;
  /** A tap shows all members. */
  showList?: boolean;
  /** Over a video there is room for more faces. */
  isDuringVideo?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** As long as its screen is in front. */
  fetchEvery30Sec?: boolean;
}

/** Who does the workout of a post right now, and who has done it. */
export function LiveWorkoutStatus(props: Props) {
  const { messageID, showList = true, isDuringVideo = false, textStyle, fetchEvery30Sec = false } = props;
  const dispatch = useDispatch();
  const isOnTop = useIsOnTop();
  const isTrainer = useAppSelector(User.isTrainer);
  const started = useAppSelector((state) => workoutMembers(state, messageID, 'started'));
  const finished = useAppSelector((state) => workoutMembers(state, messageID, 'finished'));
  const isKnown = useAppSelector((state) => isWorkoutStatusKnown(state, messageID));
  useEffect(() => {
    const load = () => dispatch(handleWodWorkoutStatus(messageID));
    load();
    // A phone that comes out of the pocket would tell who was at it hours ago.
    const stopWatching = onAppStateChange((state) => state === 'active' && load());
    const timer = fetchEvery30Sec && isOnTop ? setInterval(load, EVERY_30_SECONDS) : undefined;
    return () => {
      stopWatching();
      clearInterval(timer);
    };
  }, [dispatch, messageID, fetchEvery30Sec, isOnTop]);

  const isNobody = started.total + finished.total === 0;
  const hasList = showList && !isNobody;
  const color = isDuringVideo ? colors.white : colors.dark;
  const tell = (text: string) => <Label style={[styles.text, { color }, textStyle]}>{text}</Label>;
  const group = (status: 'started' | 'finished', { total, users }: typeof started, text: string) => {
    const { shown, more } = countBubbles(total, isDuringVideo);
    return (
      total > 0 && (
        <View style={styles.group}>
          {users.slice(0, shown).map(({ userID, profileIconUrl }) => (
            <LiveStatusBubble key={userID} profileIconUrl={profileIconUrl} status={status} />
          ))}
          {more > 0 && (
            <View style={styles.more}>
              <Label style={styles.moreText}>{`+${more}`}</Label>
            </View>
          )}
          {tell(text)}
        </View>
      )
    );
  };
  return (
    <Touchable
      disabled={!hasList}
      onPress={() => dispatch(openLiveFeedList({ messageID }))}
      style={[styles.strip, !isDuringVideo && styles.row]}
    >
      {group('finished', finished, getDoneText(started.total, finished.total, isTrainer))}
      {group('started', started, getDoingText(started.total, finished.total, isTrainer))}
      {isNobody && isKnown && (
        <View style={styles.group}>
          {!isTrainer && (
            <Icon source={require('@/feature/workout/ui/images/video/first.png')} color={color} style={styles.icon} />
          )}
          {tell(getDoingText(0, 0, isTrainer))}
        </View>
      )}
      {hasList && (
        <Icon source={require('@/feature/workout/ui/images/video/arrow.png')} color={color} style={styles.arrow} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { minHeight: 48, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 12 },
  row: { paddingHorizontal: 16, paddingVertical: 8 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 14, lineHeight: 20 },
  more: {
    minWidth: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 14,
    backgroundColor: colors.lightGray2,
  },
  moreText: { fontSize: 12, color: colors.dark },
  icon: { width: 24, height: 24 },
  arrow: { width: 16, height: 16, marginLeft: 'auto' },
});
