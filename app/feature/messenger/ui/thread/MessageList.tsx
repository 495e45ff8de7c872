import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { FlatList } from '@/ui/components/scrolling';
import type { MessengerMessage } from '../../model';
import type { ShownMessage } from '../../shownMessages';
import { ThreadItem } from '../row/ThreadItem';
import type { RowThread, ThreadItemEvents } from './rowModel';

export interface MessageListHandle {
  /** Without a glide it also gets there while messages are laid below: a browser keeps a glide where those had ended. */
  scrollToNewest: (animated?: boolean) => void;
}

interface Props {
  ref?: Ref<MessageListHandle>;
  /** Newest first. */
  messages: MessengerMessage[];
  /** As it is drawn. */
  rowAt: (index: number) => ShownMessage;
  thread: RowThread;
  events: ThreadItemEvents;
  editedID?: MessengerMessage['messageID'] | undefined;
  /** The message whose reactions can be chosen from. */
  pickingID?: MessengerMessage['messageID'] | undefined;
  /** The oldest loaded message comes into sight. */
  onOldest?: () => void;
  /** Stands above the oldest one. */
  end?: ReactElement | null;
  /** The newest message comes into sight, or leaves it. */
  onNewestVisible?: (isVisible: boolean) => void;
  /** A touch beside all that answers one. */
  onPressGround?: () => void;
}

/** So much of the newest message may be hidden while it counts as seen. */
const HIDDEN = 0.95;

/** The messages of a thread: the newest one stands at the bottom, and stays there while others come. */
export function MessageList({ ref, messages, rowAt, thread, events, editedID, pickingID, ...props }: Props) {
  const { onOldest, end, onNewestVisible, onPressGround } = props;
  const list = useRef<FlatList<MessengerMessage>>(null);
  const newestHeight = useRef(0);
  useImperativeHandle(ref, () => ({
    scrollToNewest: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
  }));
  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onNewestVisible?.(contentOffset.y <= newestHeight.current * HIDDEN);
  return (
    <View
      onStartShouldSetResponder={() => {
        onPressGround?.();
        return false;
      }}
      style={styles.page}
    >
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={({ messageID }) => String(messageID)}
        extraData={[thread, editedID, pickingID]}
        renderItem={({ item, index }) => (
          <View
            onLayout={
              index === 0
                ? ({ nativeEvent }) => {
                    newestHeight.current = nativeEvent.layout.height;
                  }
                : undefined
            }
          >
            <ThreadItem
              message={rowAt(index)}
              thread={thread}
              events={events}
              isEdited={item.messageID === editedID}
              isPicking={item.messageID === pickingID}
            />
          </View>
        )}
        initialNumToRender={8}
        // Messages can arrive by the dozen: then all that is kept beyond the screen is drawn anew.
        windowSize={5}
        // A few rows fit into a frame; ten would stop the scrolling for a moment.
        maxToRenderPerBatch={4}
        updateCellsBatchingPeriod={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        onScroll={onScroll}
        scrollEventThrottle={16}
        onEndReachedThreshold={0.5}
        onEndReached={onOldest}
        ListFooterComponent={end}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingVertical: 8 } });
