import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { saveUserPreferredDataSource } from '@/feature/settings/actions';
import { Choices, SettingsPage } from '@/feature/settings/ui/SettingsPage';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useAppSelector } from '@/ui/store';
import { connectApps as texts, preferedDataSource } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { connectAppsImages } from './images';

const SOURCES: { name: string; value: string; icon: typeof connectAppsImages.fitbit }[] = [
  { name: texts.fitbit, value: texts.trackFibit, icon: connectAppsImages.fitbit },
  { name: texts.myFitnessPal, value: texts.trackMFP, icon: connectAppsImages.mfp },
];

/** Whose meals count. The bar's arrow saves the choice; when that fails, the page stays and it can be pressed again. */
export default function PreferredDataSource({ params }: ScreenProps<'PreferredDataSource'>) {
  const { title = 'Preferred Data Source' } = params;
  const dispatch = useDispatch();
  const userid = useAppSelector(User.openAccountId);
  const stored = useAppSelector((state) => User.settings(state).nutritionTrackingPerference);
  const [meals, setMeals] = useKept('meals', stored);
  const leave = () => dispatch(navigateBack());
  const { save, isSaving } = useSave(leave);
  const goBack = () => {
    if (meals === stored || meals === undefined) leave();
    else save(saveUserPreferredDataSource({ userid, userSettings: { nutritionTrackingPerference: meals } }));
  };
  return (
    <>
      <SettingsPage title={title} onBack={goBack}>
        <Label style={styles.note}>{texts.mealPreferenceDescription}</Label>
        <Choices
          title={preferedDataSource.meals}
          choices={SOURCES}
          isChosen={(source) => source === meals}
          onChoose={setMeals}
        />
      </SettingsPage>
      <LoadingOverlay inProgress={isSaving} />
    </>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, fontSize: 14, lineHeight: 19, color: colors.gray },
});
