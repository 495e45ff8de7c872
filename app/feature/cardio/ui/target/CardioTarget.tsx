import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { useKept } from '@/navigation/workflow/useKept';
import { Pressable } from '@/platform/pressable';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import {
  CardioTypes,
  intervalTargetDetails,
  targetDetails,
  type CardioTargetDetail,
  type CardioTargetType,
} from '../../model';
import { hasDistance, hasText, hasTime, hasZone, toTarget, toValues } from '../../targetForm';
import { DistanceTarget, HeartRateTarget, OwnTextTarget, TimeTarget } from './TargetFields';
import { TargetModal, TargetPickerHeader } from './TargetModal';

interface FormProps {
  /** Read when the picker opens. Its distance is in metres for a rower. */
  targetDetail?: Partial<CardioTargetDetail> | undefined;
  units: { unitDistance: string };
  exerciseID?: number | undefined;
  /** In an interval workout only a heart rate or a text can be the target. */
  isInterval?: boolean;
  /** Of the client, for the heart rate. */
  userAge?: number | undefined;
  title?: string;
  disableClose?: boolean;
  /** What was applied is on its way, and stays here until it has arrived. */
  isSaving?: boolean;
  onApply: (target: CardioTargetDetail) => void;
  onClose: () => void;
}

interface PageProps extends FormProps {
  type: CardioTargetType;
  onBack: () => void;
}

/** The fields of one kind of target. */
function TargetPage({ type, targetDetail, units, exerciseID, isInterval, userAge, onApply, onBack }: PageProps) {
  const [values, setValues] = useKept(
    'values',
    () => toValues(targetDetail),
    // A rower's metres stay what they are.
    (old, change) => (exerciseID === CardioTypes.rowing ? old : convertMeasures(old, change)),
  );
  const [isEdited, setEdited] = useKept('isEdited', false);
  const { unitDistance } = units;
  const target = toTarget(type, values, { unitDistance, exerciseID, isInterval });
  // The text that is there already need not be applied again.
  const canApply = target !== null && (isEdited || !hasText(type));
  const fields = {
    values,
    onChange: (changed: Partial<typeof values>) => {
      setValues((old) => ({ ...old, ...changed }));
      setEdited(true);
    },
  };
  const isLong = hasZone(type) && (hasDistance(type) || hasTime(type, isInterval));
  return (
    <>
      <TargetPickerHeader showBack onClose={onBack} onApply={canApply ? () => onApply(target) : undefined} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.fields}
      >
        {hasDistance(type) && <DistanceTarget {...fields} unit={unitDistance} exerciseID={exerciseID} />}
        {hasTime(type, isInterval) && <TimeTarget {...fields} />}
        {hasText(type) && <OwnTextTarget text={values.text} onChange={fields.onChange} />}
        {isLong && <View style={styles.line} />}
        {hasZone(type) && <HeartRateTarget {...fields} userAge={userAge} />}
      </ScrollView>
    </>
  );
}

/** First the kind of the target, then its fields, which slide in from the right. */
function CardioTargetForm(props: FormProps) {
  const { isInterval = false, title = '', disableClose = false, isSaving = false, onApply, onClose } = props;
  const { width } = useWindowDimensions();
  const [type, setType] = useKept<CardioTargetType | null>('type', null);
  const slide = useAnimatedValue(type === null ? 0 : 1);
  const open = (next: CardioTargetType) => {
    if (next === 0) return onApply({ type: 0 });
    setType(next);
    timing(slide, 1, 350).start();
  };
  const goBack = () =>
    timing(slide, 0, 350).start(({ finished }) => {
      if (finished) setType(null);
    });
  useBackButton(() => (type === null ? onClose() : goBack()));
  const moved = (from: number, to: number) => ({
    transform: [{ translateX: slide.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  return (
    <View style={styles.pages}>
      <Animated.View aria-hidden={type !== null} style={[StyleSheet.absoluteFill, moved(0, -width)]}>
        <TargetPickerHeader onClose={disableClose ? undefined : onClose} />
        <Pressable accessible={false} focusable={false} onPress={onClose} style={styles.menu}>
          {title !== '' && (
            <Label role="heading" style={styles.title}>
              {title}
            </Label>
          )}
          <ScrollView contentContainerStyle={styles.options}>
            {(isInterval ? intervalTargetDetails : targetDetails).map((option) => (
              <Touchable
                key={option.title}
                onPress={() => open(option.targetDetailType)}
                style={option.targetDetailType === 0 && styles.none}
              >
                <Label style={styles.option}>{option.title}</Label>
              </Touchable>
            ))}
          </ScrollView>
        </Pressable>
      </Animated.View>
      {type !== null && (
        <Animated.View style={[StyleSheet.absoluteFill, moved(width, 0)]}>
          <TargetPage {...props} type={type} onBack={goBack} />
        </Animated.View>
      )}
      <LoadingOverlay inProgress={isSaving} />
    </View>
  );
}

/** Sets what a trainer wants of a cardio session. The caller hides it. */
export const CardioTarget = ({ visible = false, ...form }: FormProps & { visible?: boolean }) => (
  <TargetModal visible={visible}>
    <CardioTargetForm {...form} />
  </TargetModal>
);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  menu: { flex: 1 },
  title: { marginHorizontal: 50, fontSize: 22, lineHeight: 28, textAlign: 'center', color: colors.white },
  options: { flexGrow: 1, justifyContent: 'center', alignItems: 'center' },
  option: { fontSize: 22, lineHeight: 65, textAlign: 'center', color: colors.white },
  none: { marginTop: 24 },
  fields: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16 },
  line: { height: 2, marginTop: 48, backgroundColor: colors.gray },
});
