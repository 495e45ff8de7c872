import { StyleSheet, View } from 'react-native';
import { groupMessageVideo } from '@/core/config';
import { CHIPS_INPUT_DEFAULT_HEIGHT } from '@/feature/clientPicker/ui/RecipientPicker';
import { VideoNullScreen } from '@/feature/videos/ui/VideoNullScreen';
import { Label } from '@/ui/components/Label';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { messengerThreadImages } from '../threadImages';
import { explainEmptyThread, type EmptyThread } from '../../emptyThread';

interface Offers {
  onAddMember?: () => void;
  onRetry?: () => void;
}

/** Stands in place of the messages, and says why. */
export function ThreadNullScreen({ onAddMember, onRetry, ...thread }: EmptyThread & Offers) {
  const shown = explainEmptyThread(thread);
  if (!shown) return null;
  if (shown.kind === 'picture') {
    const { type, title, text, offer } = shown;
    const action =
      offer === 'addMember' ? { onRetry: onAddMember, retryText: texts.addMember } : offer === 'retry' && { onRetry };
    return <NullScreen type={type} title={title} text={text} {...action} />;
  }
  if (shown.kind === 'video') {
    return (
      <VideoNullScreen
        videoUrl={groupMessageVideo}
        thumbnail={messengerThreadImages.groupVideo}
        title={shown.title}
        text={shown.text}
      />
    );
  }
  const [title = '', ...lines] = shown.lines;
  return (
    <View style={styles.block}>
      <Label style={styles.title}>{title}</Label>
      {lines.map((line) => (
        <Label key={line} style={styles.line}>
          {line}
        </Label>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: CHIPS_INPUT_DEFAULT_HEIGHT,
    paddingHorizontal: 32,
  },
  title: { marginBottom: 12, fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.gray },
  line: { maxWidth: 280, fontSize: 15, lineHeight: 20, textAlign: 'center', color: colors.grayAluminium },
});
