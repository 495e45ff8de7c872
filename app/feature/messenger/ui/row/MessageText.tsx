import { StyleSheet } from 'react-native';
import { Label } from '@/ui/components/Label';
import { LinkedText } from '@/ui/components/LinkedText';
import { colors } from '@/ui/theme/colors';
import { renderMentions } from '../composer/renderMentions';
import type { RowThread } from '../thread/rowModel';

interface Props {
  text: string;
  thread: RowThread;
  /** Web addresses can be touched. */
  hasLinks?: boolean;
}

/** What somebody has written. Where people can be mentioned, their names stand out. */
export function MessageText({ text, thread: { mentions, userList }, hasLinks = false }: Props) {
  const renderText = (part: string) => (mentions ? renderMentions(part, userList) : part);
  return hasLinks ? (
    <LinkedText renderText={renderText} style={styles.text}>
      {text}
    </LinkedText>
  ) : (
    <Label style={styles.text}>{renderText(text)}</Label>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 22, color: colors.dark } });
