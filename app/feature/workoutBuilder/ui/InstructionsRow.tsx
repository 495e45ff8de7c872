import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

interface Props {
  instructions: string;
  onPress: () => void;
}

/** How the workout begins: what the trainer says about it, or the way to say it. */
export const InstructionsRow = ({ instructions, onPress }: Props) => (
  <View style={styles.row}>
    {instructions === '' ? (
      <Touchable onPress={onPress} style={styles.add}>
        <Image
          source={require('@/assets/images/trainingPlan/addInstructions.png')}
          tintColor={colors.lightBlue}
          style={styles.icon}
        />
        <Label style={styles.link}>Add instructions</Label>
      </Touchable>
    ) : (
      <>
        <View style={styles.content}>
          <Label numberOfLines={3} ellipsizeMode="tail" style={styles.text}>
            {instructions}
          </Label>
        </View>
        <Touchable accessibilityLabel="Edit instructions" onPress={onPress} style={styles.edit}>
          <Image
            source={require('@/assets/images/trainingPlan/edit.png')}
            tintColor={colors.lightBlue}
            style={styles.icon}
          />
        </Touchable>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    maxHeight: 94,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  add: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  icon: { width: 24, height: 24 },
  link: { fontSize: 16, color: colors.lightBlue },
  content: { flex: 1, paddingLeft: 16, paddingVertical: 8 },
  text: { fontSize: 15, lineHeight: 20, color: colors.gray2 },
  edit: { width: 56, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
