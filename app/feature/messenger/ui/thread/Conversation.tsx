import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { RetryRow } from '@/base/pagedList/RetryRow';
import { usePages } from '@/base/pagedList/usePages';
import { useSave } from '@/base/saving/useSave';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { wsCheck } from '@/live/actions';
import { useKept } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { CoverableView } from '@/platform/covering';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useSteady } from '@/ui/components/useSteady';
import { OPENING_ACCOUNT } from '@/base/session/model';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import * as actions from '../../actions';
import { busyThread, olderMessages, ThreadType, type ThreadInfo } from '../../model';
import { planSending } from '../../sending';
import type { ShownMessage } from '../../shownMessages';
import { isGroupThread } from '../../threadKinds';
import { placeOfThread } from '../../unsent';
import { RecipientPicker } from '@/feature/clientPicker/ui/RecipientPicker';
import { useAttachments } from '../attachments/useAttachments';
import { MessengerComposer, type ComposerHandle } from '../composer/MessengerComposer';
import { NewMessagesButton } from '../row/NewMessagesButton';
import { ConversationHeader } from './ConversationHeader';
import { MentionPicker } from './MentionPicker';
import type { RowThread, ThreadItemEvents } from './rowModel';
import { ThreadFrame } from './ThreadFrame';
import { MessageList, type MessageListHandle } from './MessageList';
import { ThreadNullScreen } from './ThreadNullScreen';
import { useGroupMenu } from './useGroupMenu';
import { useMessageMenu } from './useMessageMenu';
import { useMentions } from './useMentions';
import { useNameMenu } from './useNameMenu';
import { useNewMessage } from './useNewMessage';
import { useNews } from './useNews';
import { useOwnPost } from './useOwnPost';
import { useOverlay } from './useOverlay';
import { useReactions } from './useReactions';
import { useRetry } from './useRetry';
import { useOpenThread, useThread } from './useThread';
import { useTyping } from './useTyping';
import { useVisit } from './useVisit';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props {
  /** The number of the screen's opening. */
  opening: number;
  /** How it was opened. */
  passed?: ThreadInfo | undefined;
  isClosed: boolean;
}

const MOST_RECIPIENTS = 1000;

/** Messages between people: a private thread, a group's, or a new message. */
export function Conversation({ opening, passed, isClosed }: Props) {
  const dispatch = useDispatch();
  const composer = useRef<ComposerHandle>(null);
  const list = useRef<MessageListHandle>(null);
  const self = useAppSelector(User.signedInId);
  const isOpeningAccount = useIsBusy(OPENING_ACCOUNT);
  const isKnown = useOpenThread(opening, () => true) ?? false;
  const isLoading = useIsBusy(busyThread(opening)) || !isKnown;
  const older = usePages(olderMessages(opening));
  const errorState = useOpenThread(opening, (open) => open.errorState) ?? false;
  const threadNotFoundErrState = useOpenThread(opening, (open) => open.threadNotFoundErrState) ?? false;
  const trainerID = useAppSelector((state) => User.profile(state, self).trainerID);

  const thread = useThread(opening, passed);
  const { threadInfo, messages, isTrainer, mentions, mentioned } = thread;
  const { threadID } = threadInfo;
  const totalUsers = useAppSelector(({ userGroups }) => userGroups.members[threadInfo.id ?? 0]?.total);
  const isBroken = errorState || threadNotFoundErrState;
  const mayWrite = thread.enableMessage && thread.postPermission && !threadNotFoundErrState;
  const newMessage = useNewMessage(() => composer.current?.refSetComposerInput(''));
  const { selectedClients, messageSendType } = newMessage;
  const groupMenu = useGroupMenu(thread);
  const typing = useTyping(threadID, self, thread.newest);
  const mention = useMentions({ composer, isOn: mentions, users: mentioned, callsAll: thread.isGroupAdmin });
  /** A client writes to nobody else. */
  const ownTrainer = threadInfo.ccUsers ?? [];
  const isNew = threadInfo.type === ThreadType.newMessageCompose;
  /** Until it is sent, a trainer's new message may go to others. */
  const isAddressing = isNew && isTrainer && newMessage.navHeaderShow;
  const [isChoosing, setChoosing] = useState(false);
  const [edited, setEdited] = useKept<ShownMessage | null>('edited', null);

  useEffect(() => void dispatch(wsCheck()), [dispatch]);
  const { isOnTop, isOnline, load, leaveUnread } = useVisit(opening, thread, selectedClients, errorState);
  const { isLastMsgVisible, hasNews, showNews } = useNews(opening, threadID, isOnTop);

  const loadOlder = () => dispatch(actions.getMessengerMessages());
  const edit = (message: ShownMessage) => {
    setEdited(message);
    // The focus comes first: in a group it may begin an empty field with the call to everyone.
    composer.current?.refFocusComposerInput();
    composer.current?.refSetComposerInput(message.body);
  };
  const stopEditing = () => {
    setEdited(null);
    composer.current?.refSetComposerInput('');
  };
  const { save: saveEdited, isSaving: isSavingEdited } = useSave(stopEditing);
  const finish = (ending?: 'leave' | 'close') => {
    if (ending === 'leave') newMessage.leave();
    else if (ending === 'close') newMessage.close();
    list.current?.scrollToNewest();
    mention.close();
  };
  const ending = useRef<'leave' | 'close'>(undefined);
  const { save: sendFirst, isSaving: isSendingFirst } = useSave(() => {
    composer.current?.refSetComposerInput('');
    finish(ending.current);
  });
  const isSaving = isSavingEdited || isSendingFirst;
  const isBusy = isSaving || (isLoading && !isNew) || isOpeningAccount;

  const send = (text: string) => {
    if (edited) {
      saveEdited(actions.messengerMessageEditRequest(Number(edited.messageID), text));
      return false;
    }
    const plan = planSending({
      text,
      threadInfo,
      self,
      isTrainer,
      trainerID,
      chosen: selectedClients,
      mode: messageSendType,
      isBroken,
    });
    if (isBroken) {
      showAlert(isOnline ? texts.unableToLoad : dialogs.errorNoConnection);
      return false;
    }
    if (!plan) {
      if (isNew) showAlert(texts.chooseWhoFirst);
      return false;
    }
    // A reply waits among the messages until it can be sent again. Without a thread the text stays here.
    if (!actions.replyToMessage.match(plan.action)) {
      ending.current = plan.ending;
      sendFirst(plan.action);
      return false;
    }
    dispatch(plan.action);
    finish(plan.ending);
    return true;
  };

  useOwnPost([messages[0], thread.newest], self, () => list.current?.scrollToNewest(false));
  const chooseName = useNameMenu(composer);

  const { open: openOverlay, overlay } = useOverlay();
  const reactions = useReactions(
    ({ messageID }, reaction) => {
      if (typeof messageID === 'number') dispatch(actions.messageReact(messageID, reaction));
    },
    (message) => openOverlay('reactionView', message),
  );
  const attachments = useAttachments({
    threadInfo,
    selectedClients,
    messageSendType: messageSendType ?? 'single',
    mentionsAvailable: mentions,
    isGroupAdmin: thread.isGroupAdmin,
    blurComposer: () => composer.current?.refBlurComposerInput(),
  });
  const askAboutFailed = useRetry(
    (messageID) => threadID && dispatch(actions.retryMessage(messageID, threadID)),
    (messageID) => dispatch(actions.messengerMessageDelete(messageID)),
  );
  const events = useSteady<ThreadItemEvents>({
    ...reactions.events,
    ...attachments.rows,
    onLongHold: useMessageMenu(self, {
      ...(mayWrite && { edit }),
      download: (message) => attachments.download(message, () => openOverlay('fileDownload', message)),
      remove: ({ messageID }) => dispatch(actions.messengerMessageDeleteRequest(Number(messageID))),
    }),
    onRetry: (failed) => thread.enableMessage && askAboutFailed(failed),
    trackUpsellEvent: () => dispatch(qdUsageThrowEvent('pm.msg.upsell.click')),
  });
  const rows: RowThread = { mentions, userList: mentioned, icon: threadInfo.icon ?? '' };

  return (
    <ThreadFrame
      isLoading={isBusy}
      header={
        <ConversationHeader
          thread={thread}
          newMessage={newMessage}
          isClosed={isClosed}
          isLoading={isBusy}
          isGone={threadNotFoundErrState}
          showGroupMenu={groupMenu.showGroupMenu}
          onUnread={leaveUnread}
        />
      }
      composer={
        mayWrite && (
          <MessengerComposer
            ref={composer}
            place={threadID && !edited && !isAddressing ? placeOfThread(threadID) : undefined}
            {...attachments.composer}
            onClickMagicWand={chooseName}
            isSeparateGroupMessage={isTrainer && isNew && messageSendType === 'single'}
            isProductShareEnable={thread.isProductShareEnable}
            onClickSend={send}
            onInputChangeText={(text) => {
              dispatch(actions.messengerTypeing(threadID));
              mention.onChange(text);
            }}
            onKeyPress={mention.onKeyPress}
            onFocus={mention.onFocus}
            onClickAt={mention.begin}
            onCancelEditing={stopEditing}
            editMode={edited !== null}
            hasAttachment={Boolean(edited?.attachment)}
            isTrainer={isTrainer}
            isGroupMessage={isGroupThread(threadInfo)}
            showAt={mentions}
            userList={mentioned}
            placeholder={
              thread.isGroup ? (isTrainer ? texts.typeTrainerMessage : texts.typeClientMessage) : texts.typeMessage
            }
          />
        )
      }
    >
      <CoverableView isCovered={isChoosing} style={styles.page}>
        {messages.length > 0 && !isBroken ? (
          <MessageList
            ref={list}
            messages={messages}
            rowAt={thread.rowAt}
            thread={rows}
            events={events}
            editedID={edited?.messageID}
            pickingID={reactions.pickingID}
            onPressGround={reactions.closePicker}
            // The row to try again makes the list longer, which then tells its end once more.
            onOldest={older.failed ? undefined : loadOlder}
            end={older.failed && <RetryRow onPress={loadOlder} />}
            onNewestVisible={(isVisible) => {
              if (isVisible !== isLastMsgVisible) dispatch(actions.flagLastMsgVisible(isVisible));
            }}
          />
        ) : (
          <ThreadNullScreen
            threadInfo={threadInfo}
            isLoading={isLoading || isSaving}
            errorState={errorState}
            threadNotFoundErrState={threadNotFoundErrState}
            isTrainer={isTrainer}
            totalUsers={totalUsers}
            selectedClients={selectedClients}
            messageSendType={messageSendType}
            onAddMember={groupMenu.addMember}
            onRetry={load}
          />
        )}
      </CoverableView>
      <LoadingOverlay inProgress={isNew && isLoading} overlayColor={colors.transparent} />
      {older.loading && (
        <View style={styles.older}>
          <Spinner accessibilityLabel="Loading older messages" color={colors.lightBlue} />
        </View>
      )}
      {hasNews && (
        <View style={[styles.news, typing !== '' && { bottom: NEWS_BOTTOM + TYPING_CON_HEIGHT }]}>
          <NewMessagesButton
            onPress={() => {
              showNews();
              // Once they are in the list.
              setTimeout(() => list.current?.scrollToNewest(false));
            }}
          />
        </View>
      )}
      {typing !== '' && (
        <View role="status" style={styles.typing}>
          <Label style={styles.typingText}>
            <Label fontWeight="bold">{typing}</Label>
            {' is typing...'}
          </Label>
        </View>
      )}
      {mention.offered && (
        <MentionPicker
          users={mention.offered}
          onChoose={mention.choose}
          onChooseAll={mention.chooseAll}
          onCancel={mention.close}
        />
      )}
      {isNew && (
        <RecipientPicker
          show={newMessage.navHeaderShow}
          selectedClients={isTrainer ? selectedClients : ownTrainer}
          onChange={newMessage.choose}
          onCover={setChoosing}
          limit={MOST_RECIPIENTS}
          isFixed={!isTrainer}
        />
      )}
      {overlay}
      {attachments.overlays}
    </ThreadFrame>
  );
}

/** Of the bar that says who is typing. */
const TYPING_CON_HEIGHT = 32;
const NEWS_BOTTOM = 12;

const styles = StyleSheet.create({
  page: { flex: 1 },
  older: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    padding: 6,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  news: { position: 'absolute', left: 16, bottom: NEWS_BOTTOM },
  typing: { height: TYPING_CON_HEIGHT, justifyContent: 'center', paddingHorizontal: 16 },
  typingText: { fontSize: 13, lineHeight: 18, color: colors.gray },
});
