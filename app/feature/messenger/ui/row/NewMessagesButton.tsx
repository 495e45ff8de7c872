import { StyleSheet } from 'react-native';
import { Icon } from '@/platform/icon';
import { PrimaryButton } from '@/ui/components/Button';
import { msgrNewBtn } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { messengerThreadImages } from '../threadImages';

/** Tells somebody who reads older messages of newer ones, and leads there. */
export function NewMessagesButton({ onPress }: { onPress: () => void }) {
  const { color = colors.white } = useTheme().buttons.primary.text;
  return (
    <PrimaryButton text={msgrNewBtn.newBtnTxt} onPress={onPress} buttonStyle={styles.button} textStyle={styles.text}>
      <Icon source={messengerThreadImages.arrowDown} color={color} style={styles.arrow} />
    </PrimaryButton>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 88, height: 32, gap: 4, paddingHorizontal: 12 },
  text: { fontSize: 14, fontWeight: 'bold' },
  arrow: { width: 18, height: 18 },
});
