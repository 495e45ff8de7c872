import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isImage, isVideo } from '@/feature/files/fileTypes';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { findGroupIcon } from '@/feature/userGroups/groupIcons';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { formatToMessageTime } from '../../messageTimes';
import { isSenderBot, shouldShowAddReactionIcon, threadItemHasReactions, type ShownMessage } from '../../shownMessages';
import { MiniReactions } from '../reactions/MiniReactions';
import { ReactionPicker } from '../reactions/ReactionPicker';
import type { RowThread, ThreadItemEvents, ThreadItemProps } from '../thread/rowModel';
import { WorkoutOfTheDayCard } from '../workoutPost/WorkoutOfTheDayCard';
import { BodyBlock } from './BodyBlock';
import { FailureLine } from './FailureLine';
import { FileMessage } from './FileMessage';
import { PictureMessage } from './PictureMessage';
import { ProductMessage } from './ProductMessage';
import { RpeMessage } from './RpeMessage';
import { messengerThreadImages } from '../threadImages';

const SenderPicture = ({ sender, icon }: Pick<ShownMessage, 'sender'> & Pick<RowThread, 'icon'>) =>
  isSenderBot(sender) ? (
    <View style={styles.bot}>
      <Image source={findGroupIcon(icon)} style={styles.botIcon} />
    </View>
  ) : (
    <ProfileImage size="extraMedium" profileIconUrl={sender.profileIconUrl} />
  );

function Content(part: Pick<ThreadItemProps, 'message' | 'thread' | 'events'>) {
  const { attachment, type } = part.message;
  if (attachment) {
    const isClip = isVideo(attachment.contentType);
    return isClip || isImage(attachment.contentType) ? (
      <PictureMessage {...part} attachment={attachment} isVideo={isClip} />
    ) : (
      <FileMessage {...part} attachment={attachment} />
    );
  }
  return type === 'rpe' ? <RpeMessage {...part} /> : <BodyBlock {...part} />;
}

function ReactionsLine({ message, events }: { message: ShownMessage; events: ThreadItemEvents }) {
  const canReact = shouldShowAddReactionIcon(message);
  const hasReactions = threadItemHasReactions(message);
  if (!canReact && !hasReactions) return null;
  return (
    <View style={styles.reactions}>
      {hasReactions && (
        <MiniReactions
          reactions={message.reactions}
          onClick={(kind) => events.onMiniReactionClick(kind, message)}
          onLongClick={() => events.onMiniReactionHold(message)}
          onPressIn={events.onPressIn}
        />
      )}
      {canReact && (
        <Touchable
          accessibilityLabel="Add a reaction"
          hitSlop={8}
          onPress={() => events.openReactionPopup(message)}
          style={styles.addReaction}
        >
          <Icon source={messengerThreadImages.addReaction} color={colors.gray} style={styles.smiley} />
        </Touchable>
      )}
    </View>
  );
}

/** One message of a thread. It draws anew only when something of it changes. */
export const ThreadItem = memo(function ThreadItem(props: ThreadItemProps) {
  const { message, thread, events, isEdited, isPicking } = props;
  const { messageID, header, day, source, sender, sentTime, workoutInfo, productInfo, uploaderItem } = message;
  const name = `${sender.firstName} ${sender.lastName}`;
  const time = formatToMessageTime(sentTime);
  return (
    <View style={[styles.row, isEdited && styles.edited]}>
      {header && (
        <View style={styles.day}>
          <Label style={styles.dayText}>{day}</Label>
        </View>
      )}
      <View style={styles.message}>
        <SenderPicture sender={sender} icon={thread.icon} />
        <View style={styles.content}>
          {source === 'user' && (
            // Assistive tools read the newest message first, and so the name of a day after most of its messages.
            <View accessible role="heading" aria-label={`${name}, ${day}, ${time}`} style={styles.head}>
              <Label fontWeight="bold" numberOfLines={1} style={styles.name}>
                {name}
              </Label>
              <Label style={styles.time}>{time}</Label>
            </View>
          )}
          <Content message={message} thread={thread} events={events} />
          {workoutInfo && (
            <WorkoutOfTheDayCard
              messageID={Number(messageID)}
              workoutID={workoutInfo.workoutID}
              dailyWorkoutID={workoutInfo.dailyWorkoutID}
              onLongPress={() => events.onLongHold(message)}
              onPressIn={events.onPressIn}
            />
          )}
          {productInfo && <ProductMessage message={message} product={productInfo} events={events} />}
        </View>
      </View>
      <ReactionsLine message={message} events={events} />
      {uploaderItem?.failed && (
        <View style={styles.failure}>
          <FailureLine onPressIn={events.onPressIn} onPress={() => events.onRetry({ type: 'file', uploaderItem })} />
        </View>
      )}
      {isPicking && <ReactionPicker onReactionPress={events.onPopupReactionClick} />}
    </View>
  );
});

const PORTRAIT = 46;
const GAP = 12;

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 8 },
  edited: { backgroundColor: colors.highlightColor },
  day: {
    alignSelf: 'center',
    marginTop: 4,
    marginBottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 13,
    backgroundColor: colors.dashboardBg,
  },
  dayText: { fontSize: 13, lineHeight: 18, color: colors.gray2 },
  message: { flexDirection: 'row', gap: GAP },
  content: { flex: 1 },
  bot: {
    width: PORTRAIT,
    height: PORTRAIT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PORTRAIT / 2,
    backgroundColor: colors.dashboardBg,
  },
  botIcon: { width: 28, height: 28 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  time: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  reactions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 6,
    // As far from a button above as the touch areas reach.
    marginTop: 8,
    marginLeft: PORTRAIT + GAP,
  },
  addReaction: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.dashboardBg,
  },
  smiley: { width: 16, height: 16 },
  failure: { marginLeft: PORTRAIT + GAP },
});
