import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { rpe as texts } from '@/ui/texts/summary';
import { colors } from '@/ui/theme/colors';
import type { ShownMessage } from '../../shownMessages';
import type { RowThread, ThreadItemEvents } from '../thread/rowModel';
import { Holdable } from './Holdable';
import { MessageText } from './MessageText';
import { rowImages } from './rowImages';

const barColors: Partial<Record<string, string>> = colors.RPEstatuses;

interface Props {
  message: ShownMessage;
  thread: RowThread;
  events: ThreadItemEvents;
}

/** How hard somebody found a workout. */
export function RpeMessage({ message, thread, events }: Props) {
  const { sender, rpe, body } = message;
  const level = (rpe ?? 0) - 1;
  return (
    <Holdable message={message} events={events} onPress={() => events.onPress(message)} style={styles.block}>
      <View style={[styles.rating, { borderLeftColor: barColors[`status${level}`] ?? colors.lightBlue }]}>
        <Image source={rowImages.fire} style={styles.fire} />
        <View style={styles.texts}>
          <Label style={styles.text}>
            {`${sender.firstName} rated this workout as `}
            <Label fontWeight="bold">{`RPE\u00A0${rpe}/10`}</Label>
          </Label>
          {texts.statusText[level] !== undefined && (
            <Label style={styles.level}>{`(${texts.statusText[level]})`}</Label>
          )}
        </View>
      </View>
      {body !== '' && <MessageText text={body} thread={thread} />}
    </Holdable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, marginTop: 4 },
  rating: { flexDirection: 'row', gap: 12, paddingVertical: 4, paddingLeft: 12, borderLeftWidth: 4 },
  fire: { width: 24, height: 24 },
  texts: { flex: 1 },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  level: { fontSize: 13, lineHeight: 18, color: colors.gray },
});
