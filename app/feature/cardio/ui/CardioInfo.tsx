import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useFocusEvents } from '@/navigation/focusEvents';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { colors } from '@/ui/theme/colors';

/** So many characters of a target are shown at first. */
const LIMIT = 80;

interface Props {
  title?: string | undefined;
  status?: string | undefined;
  /** A business's own exercise has none. */
  exerciseImage?: ImageSourcePropType | undefined;
  targetDetail?: { title: string; zone?: string };
  children?: ReactNode;
}

/** What a cardio session is about: its exercise, how far it is, and what the trainer wants of it. */
export function CardioInfo({ title, status, exerciseImage, targetDetail, children }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  useFocusEvents(({ type }) => {
    if (type === 'willBlur') setExpanded(false);
  });
  const target = targetDetail?.title ?? '';
  const isCut = target.length > LIMIT && !isExpanded;
  return (
    <View style={styles.block}>
      {title !== undefined && (
        <>
          {exerciseImage !== undefined && <Image source={exerciseImage} style={styles.image} />}
          <Label role="heading" fontWeight="bold" style={styles.title}>
            {title}
          </Label>
          {status !== undefined && <Label style={styles.status}>{status}</Label>}
          {target !== '' && (
            <Label style={styles.target}>
              {isCut ? `${target.slice(0, LIMIT)}... ` : target}
              {isCut && <LinkButton text="see more" onPress={() => setExpanded(true)} />}
            </Label>
          )}
          {targetDetail?.zone !== undefined && (
            <View style={styles.zone}>
              <Icon source={require('./images/heart.png')} color={colors.orange1} style={styles.heart} />
              <Label style={styles.zoneText}>{targetDetail.zone}</Label>
            </View>
          )}
        </>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center' },
  image: { width: 160, height: 160, marginBottom: 16, resizeMode: 'contain' },
  title: { marginHorizontal: 16, fontSize: 25, lineHeight: 32, textAlign: 'center', color: colors.dark },
  status: { marginTop: 4, fontSize: 16, textAlign: 'center', color: colors.gray3 },
  target: { maxWidth: 320, marginTop: 16, fontSize: 17, lineHeight: 22, textAlign: 'center', color: colors.dark },
  zone: { flexDirection: 'row', alignItems: 'center', marginTop: 8, gap: 6 },
  heart: { width: 16, height: 16 },
  zoneText: { fontSize: 16, color: colors.dark },
});
