import { useEffect } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { imageTable } from '../media/imageTable';
import { trainingPlanImages } from '../media/trainingPlanImages';
import { colors } from '../theme/colors';
import { timing, useAnimatedValue } from './animate';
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

/** Points down to what is closed, and up from what is open. */
function CollapseArrow({ isClosed }: { isClosed: boolean }) {
  const turn = useAnimatedValue(isClosed ? 0 : 1);
  useEffect(() => timing(turn, isClosed ? 0 : 1, 200).start(), [turn, isClosed]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return <Animated.Image source={arrowDown} style={[styles.arrow, { transform: [{ rotate }] }]} />;
}

export const ActionSectionTitle = ({ title, action, fold }: Props) => (
  <View style={styles.row}>
    {fold ? (
      <Touchable aria-expanded={!fold.isClosed} onPress={fold.onPress} style={styles.action}>
        <PureSectionTitle>{title}</PureSectionTitle>
        <CollapseArrow isClosed={fold.isClosed} />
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
  arrow: { width: 16, height: 8, marginLeft: 8 },
  icon: { width: 20, height: 20, marginRight: 8 },
  text: { fontSize: 14, fontWeight: 'bold', color: colors.lightBlue },
});
