import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { attachmentsInView } from '@/navigation/overlays';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { getAttachmentList } from '../actions';
import { busyFiles, busyOpening, toAttachmentItems, type AttachmentItem } from '../attachments';
import { ownItems } from '../uploadModel';
import { AttachmentRow, TEXT_OFFSET } from './AttachmentRow';

const Separator = () => <ListDivider offset={TEXT_OFFSET} />;

/** What is attached to a client. The page asks for it whenever it comes into view. */
export function AttachmentList({ clientID }: { clientID: number }) {
  const dispatch = useDispatch();
  const isInView = useAppSelector((state) => attachmentsInView(state) === clientID);
  const files = useAppSelector(({ userAttachment }) => userAttachment[clientID]);
  const { loading, failed } = usePages(busyFiles(clientID));
  // The rest of the uploader changes with every percent.
  const queue = useAppSelector((state) => state.uploader.queue);
  const userID = useAppSelector(User.signedInId);
  const profiles = useAppSelector(({ userProfile }) => userProfile);
  const load = () => dispatch(getAttachmentList(clientID));
  useEffect(() => {
    if (isInView) dispatch(getAttachmentList(clientID));
  }, [dispatch, isInView, clientID]);

  const rows = toAttachmentItems(files ?? [], ownItems({ queue }, userID), clientID, profiles);
  return (
    <View style={styles.page}>
      <PagedRows<AttachmentItem>
        rows={rows}
        Row={AttachmentRow}
        Separator={Separator}
        empty={<NullScreen type="attachment" />}
        isComplete={files !== undefined}
        loading={loading}
        failed={failed}
        mayExtend={false}
        bottomSpace={BELOW_BUTTON}
        onRefresh={load}
        onExtend={load}
      />
      <LoadingOverlay inProgress={useIsBusy(busyOpening(clientID))} />
    </View>
  );
}

/** For the button that floats over the list. */
const BELOW_BUTTON = 96;

const styles = StyleSheet.create({ page: { flex: 1 } });
