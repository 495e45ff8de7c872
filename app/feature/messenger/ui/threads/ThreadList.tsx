import { View, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { getMessengerThreads, refreshMessengerThreads } from '../../actions';
import { busyThreads, type MessageThread } from '../../model';
import { threadsOf } from '../../selectors';
import { TEXT_OFFSET, ThreadListRow } from './ThreadListRow';

/**
 * The general list goes on from where it stands: it is kept up to date all the time. That of a client was left as it
 * was, maybe long ago.
 */
export const firstThreads = (clientID: number | null) =>
  getMessengerThreads({ clientID, ...(clientID !== null && { start: 0 }) });

interface Props {
  /** Only the threads with this client. */
  clientID: number | null;
  onRefresh?: () => void;
}

const threadID = (thread: MessageThread) => thread.threadID;
const Separator = () => <ListDivider offset={TEXT_OFFSET} />;

/** The private threads, the latest first. */
export function ThreadList({ clientID, onRefresh }: Props) {
  const dispatch = useDispatch();
  const filter = useAppSelector(({ messenger }) => messenger.messengerMessagesFilterType);
  const { loading, failed } = usePages(busyThreads(clientID));
  const total = useAppSelector(({ messenger }) => threadsOf(messenger, clientID).total);
  const threads = useAppSelector(({ messenger }) =>
    // Those of the other filter stay until these are there.
    clientID === null && loading ? messenger.messengerThreads : threadsOf(messenger, clientID).threads,
  );
  const isComplete = total !== null && threads.length >= total;
  const isBlank = loading !== null && threads.length === 0;
  return (
    <KeyboardSpacer>
      <View style={styles.page}>
        <PagedRows
          rows={threads}
          keyOf={threadID}
          foundBy={`${filter} ${clientID}`}
          Row={ThreadListRow}
          Separator={Separator}
          empty={
            <NullScreen
              type="messages"
              title={filter === 'archived' ? texts.noArchivedMessages : texts.noPrivateMessages}
              text=""
            />
          }
          isComplete={isComplete}
          loading={isBlank ? null : loading}
          failed={failed}
          mayExtend={total !== null}
          onRefresh={() => {
            dispatch(refreshMessengerThreads());
            onRefresh?.();
          }}
          onExtend={() => dispatch(getMessengerThreads())}
        />
        <LoadingOverlay inProgress={isBlank} overlayColor={colors.white} />
      </View>
    </KeyboardSpacer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
