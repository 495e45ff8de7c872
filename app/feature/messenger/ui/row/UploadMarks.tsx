import { Icon } from '@/platform/icon';
import { Touchable } from '@/ui/components/Touchable';
import { CircularProgress } from '@/ui/components/uploadProgress/CircularProgress';
import { uploadIcons } from '@/ui/media/uploadIcons';
import { uploader } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from '../thread/rowModel';

interface Props {
  message: ShownMessage;
  events: ThreadItemEvents;
}

/** Fills while the file of a message goes out; a tap stops it. */
export function UploadRing({ message: { uploaderItem }, events, large = false }: Props & { large?: boolean }) {
  if (!uploaderItem || uploaderItem.failed || uploaderItem.done) return null;
  return (
    <CircularProgress
      progress={(uploaderItem.progress || FIRST_PROGRESS) / 100}
      large={large}
      onPress={() => events.onRetry({ type: 'file', uploaderItem, forceCancel: true })}
    />
  );
}

/** Stands beside a file that could not be sent. */
export const UploadFailure = ({ message: { uploaderItem }, events }: Props) =>
  uploaderItem?.failed === true && (
    <Touchable
      accessibilityLabel={uploader.failed}
      hitSlop={10}
      onPressIn={events.onPressIn}
      onPress={() => events.onRetry({ type: 'file', uploaderItem })}
    >
      <Icon source={uploadIcons.failed} color={colors.red} style={{ width: 24, height: 24 }} />
    </Touchable>
  );

/** In percent: the ring shows before anything has gone out. */
const FIRST_PROGRESS = 0.05;
