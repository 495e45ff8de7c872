import { Image, StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { TextButton } from '../TextButton';

interface Props {
  text: string;
  buttonLabel: string;
  icon?: ImageSourcePropType | undefined;
  onPressHandler: () => void;
}

/** A hint and the button that closes it. */
export function GuideBubble({ text, buttonLabel, icon, onPressHandler }: Props) {
  const width = Math.floor(0.7 * useWindowDimensions().width);
  return (
    <View style={[styles.box, { width }]}>
      <View style={styles.row}>
        {icon !== undefined && <Image source={icon} tintColor={colors.white} style={styles.icon} />}
        <Label style={styles.text}>{text}</Label>
      </View>
      <View style={styles.button}>
        <TextButton
          text={buttonLabel}
          textSize={15}
          textWeight="bold"
          textColor={colors.lightBlue5}
          onPress={onPressHandler}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  text: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.white },
  button: { alignSelf: 'flex-end' },
});
