import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { sendAutoMessage } from '@/feature/messenger/actions';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { connectApps } from '@/ui/texts/connectedApps';
import { dialogs } from '@/ui/texts/dialogs';
import { mealsDetail as texts, nutrition } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import { isSource } from '../../day';
import type { NutritionDay } from '../../model';
import { MealListTitle } from './MealListTitle';

/** The day came without its meals: the client keeps them to themselves. */
export function MealDetailsNullScreen({ day, userID }: { day: NutritionDay; userID: number }) {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const clientName = useAppSelector((state) => User.firstName(User.profile(state, userID)));
  const { source, isNullData = false } = day;

  const ask = () => {
    if (!isSource(source)) return;
    const { title, message } = connectApps.dialog;
    alertPrompt.alert(title, message({ clientName, fitnessApp: nutrition.name[source] }), [
      { text: dialogs.cancel, style: 'cancel' },
      { text: 'Send', onPress: () => dispatch(sendAutoMessage(userID, nutrition.autoMessage[source])) },
    ]);
  };
  return (
    <View style={styles.page}>
      <MealListTitle />
      <View style={styles.content}>
        <Label style={styles.title}>{texts.notAvailableTitle}</Label>
        {!isNullData &&
          (isTrainer ? (
            <Touchable accessibilityLabel={texts.messageYourClient} onPress={ask}>
              <Label style={styles.text}>
                {texts.messageClientDetail1}
                <Label style={[styles.text, styles.link]}>{texts.messageYourClient}</Label>
                {texts.messageClientDetail2}
              </Label>
            </Touchable>
          ) : (
            <Label style={styles.text}>{texts.notAvailableSubTitle}</Label>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.gray },
  text: { maxWidth: 300, fontSize: 15, lineHeight: 21, textAlign: 'center', color: colors.grayAluminium },
  link: { color: colors.lightBlue },
});
