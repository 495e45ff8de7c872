import { useEffect, useEffectEvent } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '@/platform/animation';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { CloseArea } from '@/ui/components/overlay/CloseArea';
import { ScrollView } from '@/ui/components/scrolling';
import { TextButton } from '@/ui/components/TextButton';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { photos } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import type { Pose } from '../../model';
import type { Step } from '../../taking';

const texts = photos.dialog;

const silhouettes = {
  female: imageTable<Pose>({
    front: require('../images/poses/femaleFront.png'),
    side: require('../images/poses/femaleSide.png'),
    back: require('../images/poses/femaleBack.png'),
  }),
  male: imageTable<Pose>({
    front: require('../images/poses/maleFront.png'),
    side: require('../images/poses/maleSide.png'),
    back: require('../images/poses/maleBack.png'),
  }),
};

interface Props {
  step: Step;
  isMale: boolean;
  canSkip: boolean;
  /** Lets it go; `onLeft` follows when it has gone. */
  isLeaving: boolean;
  onLeft: () => void;
  onDone: () => void;
  onPickPicture: () => void;
  onTakePicture: () => void;
  onClose: () => void;
}

/** One step on the way to a day's photos: a card that stays while what is on it changes. */
export function StepCard({ step, isMale, canSkip, isLeaving, onLeft, onClose, ...on }: Props) {
  const card = useAnimatedValue(0);
  const ground = useAnimatedValue(0);
  const leave = useEffectEvent(() => onLeft());
  useEffect(() => {
    if (isLeaving) {
      timing(ground, 0, 150).start();
      timing(card, 0, 150).start(() => leave());
    } else {
      timing(ground, 1, 250).start();
      Animated.spring(card, { toValue: 1, useNativeDriver: hasNativeDriver }).start();
    }
  }, [isLeaving, card, ground]);
  const scale = card.interpolate({ inputRange: [0, 0.1, 1], outputRange: [0.01, 0.4, 1] });
  return (
    <View style={styles.page}>
      <Animated.View style={[styles.ground, { opacity: Animated.multiply(ground, 0.8) }]} />
      <CloseArea onPress={onClose} />
      <Animated.View style={[styles.card, { transform: [{ scale }] }]}>
        {step === 'text' ? (
          <Advice onStart={on.onDone} />
        ) : (
          <>
            <Image
              source={silhouettes[isMale ? 'male' : 'female'][step]}
              resizeMode="contain"
              style={styles.silhouette}
            />
            <Label style={styles.pose}>{texts[step]}</Label>
            <View style={styles.buttons}>
              <CardButton text={texts.pickPhoto} onPress={on.onPickPicture} />
              <CardButton text={texts.takeNow} isBold onPress={on.onTakePicture} />
            </View>
          </>
        )}
      </Animated.View>
      <View style={styles.skip}>
        {step !== 'text' && canSkip && !isLeaving && (
          <TextButton text={texts.skip} textSize={16} textWeight="bold" onPress={on.onDone} />
        )}
      </View>
    </View>
  );
}

const PARAGRAPHS = [
  [texts.clothes, texts.clothesText],
  [texts.backdrop, texts.backdropText],
  [texts.poseNaturally, texts.poseNaturallyText],
] as const;

const Advice = ({ onStart }: { onStart: () => void }) => (
  <>
    <ScrollView contentContainerStyle={styles.advice}>
      <Label role="heading" style={styles.header}>
        {texts.instrustion}
      </Label>
      <Label fontWeight="bold" style={styles.title}>
        {texts.forBestPhotos}
      </Label>
      {PARAGRAPHS.map(([heading, text]) => (
        <View key={heading}>
          <Label fontWeight="medium" style={[styles.text, styles.heading]}>
            {heading}
          </Label>
          <Label style={styles.text}>{text}</Label>
        </View>
      ))}
      <Label style={styles.text}>{texts.generalText}</Label>
    </ScrollView>
    <View style={styles.buttons}>
      <CardButton text={texts.startText} isBold onPress={onStart} />
    </View>
  </>
);

const CardButton = ({ text, isBold = false, onPress }: { text: string; isBold?: boolean; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Label fontWeight={isBold ? 'bold' : 'regular'} style={styles.buttonText}>
      {text}
    </Label>
  </Touchable>
);

const WIDTH = 272;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  card: {
    flexShrink: 1,
    width: WIDTH,
    marginTop: 60,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  /** On the ground that the pictures have themselves. */
  silhouette: { width: WIDTH, height: 320, backgroundColor: colors.accentTint },
  pose: { position: 'absolute', top: 16, left: 16, fontSize: 17, color: colors.orange },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.listSeparatorColor },
  button: { flex: 1, minHeight: FINGER + 4, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 15, color: colors.lightBlue },
  /** Keeps the card in the middle, with a button and without. */
  skip: { height: 60, alignItems: 'center', justifyContent: 'center' },
  advice: { padding: 20, gap: 12 },
  header: { fontSize: 13, textAlign: 'center', color: colors.gray },
  title: { fontSize: 17, textAlign: 'center', color: colors.dark },
  heading: { color: colors.orange },
  text: { fontSize: 15, lineHeight: 20, color: colors.dark },
});
