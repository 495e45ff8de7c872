import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable } from '@/platform/pressable';
import { Icon } from '@/platform/icon';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { Touchable } from '@/ui/components/Touchable';
import { buttonIcons } from '@/ui/media/buttonIcons';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { cancelDownloadItem } from '../../actions';
import type { MessengerMessage } from '../../model';
import { DownloadProgressView } from './DownloadProgressView';
import { ReactionsList } from './ReactionsList';

export type OverlayType = 'reactionView' | 'fileDownload';

interface Props {
  type: OverlayType;
  /** Whose reactions are listed. */
  item?: Pick<MessengerMessage, 'reactions'> | undefined;
  /** Of the selected message: while it is downloaded, closing means to give it up. */
  attachmentId?: number | undefined;
  modalClose: () => void;
}

/** Lies over a thread: who has reacted to a message, or how far the download of its video is. */
export function MessageOverlay({ type, item, attachmentId, modalClose }: Props) {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const download = useAppSelector(({ downloads }) =>
    attachmentId === undefined ? undefined : downloads[attachmentId],
  );
  const isRunning = download !== undefined;
  // Without a connection a download can end before its page is there.
  const wasRunning = useRef(isRunning || type === 'fileDownload');
  const finish = useEffectEvent(() => {
    alertPrompt.dismiss();
    modalClose();
  });
  useEffect(() => {
    if (wasRunning.current && !isRunning) finish();
    wasRunning.current = isRunning;
  }, [isRunning]);

  const close = () => {
    if (!download) return modalClose();
    alertPrompt.alert('Abort download', 'Are you sure you want to abort downloading this file?', [
      { text: dialogs.cancel, style: 'cancel' },
      { text: 'Quit', style: 'destructive', onPress: () => dispatch(cancelDownloadItem(download.id)) },
    ]);
  };
  return (
    <View style={styles.cover}>
      <Pressable aria-hidden tabIndex={-1} onPress={modalClose} style={StyleSheet.absoluteFill} />
      <View style={[styles.bar, { marginTop: top }]}>
        <Touchable accessibilityLabel="Close" hitSlop={5} onPress={close}>
          <Icon source={buttonIcons.close} color={colors.white} style={styles.icon} />
        </Touchable>
      </View>
      {type === 'reactionView' ? (
        <View style={styles.reactions}>
          <ReactionsList reactions={item?.reactions} />
        </View>
      ) : (
        <DownloadProgressView download={download} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, backgroundColor: 'rgba(10,19,23,0.9)' },
  bar: { height: 54, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, pointerEvents: 'box-none' },
  icon: { width: 34, height: 34 },
  reactions: { flex: 1, marginBottom: 16 },
});
