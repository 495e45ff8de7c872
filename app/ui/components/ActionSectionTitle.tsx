import { Image, StyleSheet, View } from 'react-native';
import { imageTable } from '../media/imageTable';
import { trainingPlanImages } from '../media/trainingPlanImages';
import { colors } from '../theme/colors';
import { CollapseArrow } from './CollapseArrow';
import { Label } from './Label';
import { Touchable } from './Touchable';
import { PureSectionTitle } from './texts';

const { arrowDown } = imageTable({ arrowDown: require('./images/arrowDown.png') });

interface Props {
  title: string;
  /** What can be done with the section, at its right end. */
  action?: { text: string; onPress: () => void } | undefined;
  /** Its title opens and closes it. */
  fold?: { isClosed: boolean; onPress: () => void } | undefined;
}

export const ActionSectionTitle = ({ title, action, fold }: Props) => (
  <View style={styles.row}>
    {fold ? (
      <Touchable aria-expanded={!fold.isClosed} onPress={fold.onPress} style={styles.action}>
        <PureSectionTitle>{title}</PureSectionTitle>
        <CollapseArrow isOpen={!fold.isClosed} source={arrowDown} style={styles.arrow} />
      </Touchable>
    ) : (
      <PureSectionTitle>{title}</PureSectionTitle>
    )}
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
  arrow: { height: 8, marginLeft: 8 },
  icon: { width: 20, height: 20, marginRight: 8 },
  text: { fontSize: 14, fontWeight: 'bold', color: colors.lightBlue },
});
