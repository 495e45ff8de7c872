import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useBackButton } from '@/ui/components/useBackButton';
import { useSteady } from '@/ui/components/useSteady';
import { useAppSelector } from '@/ui/store';
import { messengerCloseThread, replyToMessage } from '../../actions';
import { THREAD_STATUS, ThreadType } from '../../model';
import { isGroupLikeThread } from '../../threadKinds';
import { MessengerComposer } from '../composer/MessengerComposer';
import type { ThreadItemEvents } from './rowModel';
import { ThreadList } from './ThreadList';
import { useThread } from './useThread';

const nothing = () => undefined;

export default function MessengerThread({ params }: ScreenProps<'MessengerThread'>) {
  const dispatch = useDispatch();
  const { threadInfo, messages } = useThread(params.threadInfo);
  const isLoading = useAppSelector(({ messenger }) => messenger.isLoadingMessages);
  useBackButton(() => dispatch(navigateBack()));
  const close = useEffectEvent(() =>
    dispatch(
      messengerCloseThread(threadInfo.threadID, THREAD_STATUS.READ, threadInfo.type === ThreadType.groupMessage),
    ),
  );
  useEffect(() => () => void close(), []);
  const events: ThreadItemEvents = useSteady<ThreadItemEvents>({
    onLongHold: nothing,
    onPress: nothing,
    onRetry: nothing,
    playVideo: nothing,
    openMessengerFile: nothing,
    onMiniReactionClick: nothing,
    onMiniReactionHold: nothing,
    openReactionPopup: nothing,
    onPopupReactionClick: nothing,
    trackUpsellEvent: nothing,
    onPressIn: nothing,
  });
  return (
    <KeyboardSpacer>
      <Header {...buildHeaderProps({ headerTitle: threadInfo.threadTitle, headerLeft: <BackButton /> })} />
      <View style={styles.content}>
        <ThreadList
          messages={messages}
          thread={{ mentions: isGroupLikeThread(threadInfo), userList: [], icon: threadInfo.icon ?? '' }}
          events={events}
        />
        <MessengerComposer
          hasAttachment={false}
          onClickSend={(text) => {
            if (threadInfo.threadID) dispatch(replyToMessage(threadInfo.threadID, text, 'text'));
          }}
        />
        <LoadingOverlay inProgress={isLoading} overlayColor="transparent" />
      </View>
    </KeyboardSpacer>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
