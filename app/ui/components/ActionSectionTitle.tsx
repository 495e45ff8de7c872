import { Image, StyleSheet, View } from 'react-native';
import { trainingPlanImages } from '../media/trainingPlanImages';
import { colors } from '../theme/colors';
import { Label } from './Label';
import { Touchable } from './Touchable';
import { PureSectionTitle } from './texts';

interface Props {
  title: string;
  /** What can be done with the section, at its right end. */
  action?: { text: string; onPress: () => void } | undefined;
}

export const ActionSectionTitle = ({ title, action }: Props) => (
  <View style={styles.row}>
    <PureSectionTitle>{title}</PureSectionTitle>
    {action && (
      <Touchable onPress={action.onPress} style={styles.action}>
        <Image source={trainingPlanImages.showAll} tintColor={colors.lightBlue} style={styles.icon} />
        <Label style={styles.text}>{action.text}</Label>
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 20, height: 20, marginRight: 8 },
  text: { fontSize: 14, fontWeight: 'bold', color: colors.lightBlue },
});
