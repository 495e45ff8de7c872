import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { openSession } from '@/base/session/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { BackButton } from '@/navigation/bar/items';
import { showAlert } from '@/platform/alert';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { setArchive } from '../../actions';
import { ThreadType } from '../../model';
import { getMainPMClientID, isSimple } from '../../threadKinds';
import { ThreadHeader, ThreadTitle } from './ThreadHeader';
import type { NewMessage } from './useNewMessage';
import type { Thread } from './useThread';

interface Props {
  thread: Thread;
  newMessage: NewMessage;
  isClosed: boolean;
  isLoading: boolean;
  /** There is no such thread any more. */
  isGone: boolean;
  /** Opens what can be done with a group. */
  showGroupMenu: () => void;
  /** The thread counts as unread once its screen has closed. */
  onUnread: () => void;
}

const SEND_TYPES = [
  { text: texts.sendSeparately, value: 'single' },
  { text: texts.sendGroup, value: 'group' },
] as const;

/** The bar of a conversation, with what can be done to the whole of it. */
export function ConversationHeader({
  thread,
  newMessage,
  isClosed,
  isLoading,
  isGone,
  showGroupMenu,
  onUnread,
}: Props) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const isInSession = useAppSelector(User.isSwitchIntoSession);
  const { threadInfo, isTrainer, showOpenPMClientProfile } = thread;
  const { threadID, archived = false, ccUsers = [] } = threadInfo;
  const { navHeaderShow, selectedClients, messageSendType, chooseSendType, leave } = newMessage;
  const isToSeveral = threadInfo.type === ThreadType.newMessageCompose && navHeaderShow && selectedClients.length > 1;
  useBackButton(leave, isToSeveral);

  if (isToSeveral) {
    return (
      <Header
        disabled={isLoading}
        headerTitleReplaceable={false}
        {...buildHeaderProps({
          headerLeft: <BackButton close={isClosed} onPress={leave} />,
          headerTitle: (
            <HeaderDropDownTitle
              title={messageSendType === 'group' ? texts.sendGroup : texts.sendSeparately}
              data={[{ data: SEND_TYPES }]}
              onPress={({ value }) => chooseSendType(value)}
              alignCenter
            />
          ),
        })}
      />
    );
  }

  const askToArchive = () => {
    const { title, description, confirm, cancel } = archived ? texts.unarchiveDialog : texts.archiveDialog;
    showAlert(title, description, [
      { text: cancel, style: 'cancel' },
      { text: confirm, onPress: () => dispatch(setArchive(Number(threadID), !archived)) },
    ]);
  };
  const markAsUnread = () => {
    onUnread();
    if (isInSession) InfoBlock.showDoneBlock();
    else dispatch(navigateBack());
  };
  const chooseLevel = () =>
    dispatch(navigateTo('MessengerNotifications', { threadInfo: { threadID: Number(threadID) } }));
  const showMenu = buildActionSheet(
    [
      { option: texts.markAsUnread, action: markAsUnread },
      // A group has it among its settings.
      { option: texts.notifications, action: chooseLevel, hide: !isSimple(threadInfo) },
      { option: texts.cancel1 },
    ],
    showSheet,
  );
  const client = showOpenPMClientProfile && !isInSession ? getMainPMClientID(threadInfo) : null;
  const isPrivate = isSimple(threadInfo);
  return (
    <ThreadHeader
      isClosed={isClosed}
      isLoading={isLoading}
      items={[
        ...(client
          ? [
              {
                label: "Open the client's account",
                icon: navbarImages.openProfile,
                onPress: () => dispatch(openSession(client, 'switchInto')),
              },
            ]
          : []),
        ...(threadID && isTrainer && !isInSession && isPrivate
          ? [{ label: archived ? 'Unarchive' : 'Archive', icon: navbarImages.archive, onPress: askToArchive }]
          : []),
        ...((isPrivate ? threadID && ccUsers.length > 0 : !isGone)
          ? [{ label: 'More', icon: navbarImages.more, onPress: isPrivate || isInSession ? showMenu : showGroupMenu }]
          : []),
      ]}
    >
      <ThreadTitle thread={threadInfo} />
    </ThreadHeader>
  );
}
