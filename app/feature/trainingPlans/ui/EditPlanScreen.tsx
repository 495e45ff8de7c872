import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKeptFields } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { EditableInputRow } from '@/ui/components/detail/EditableInputRow';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import { colors } from '@/ui/theme/colors';
import { addPlan, saveAsPlan, savePlan } from '../actions';
import { getAvailableDate, getPlanType, type PlanToSave, loadingPlans } from '../model';
import { buildPlan, getInitialForm } from '../planForm';
import { PlanDatesRows } from './PlanDatesRows';

const NEW: PlanToSave = {};

/** Adds a training phase, changes one, or makes a copy of one. */
export default function EditPlanScreen({ params }: ScreenProps<'editPlan'>) {
  const { newPlan: isAdding = false, saveAsPlan: isCopy = false, saveAsPlanId } = params;
  const dispatch = useDispatch();
  const today = useToday();
  const { plans, selectedPlanId } = useAppSelector((state) => state.trainingPlans[User.openAccountId(state)]) ?? {};
  const firstPlanType = useAppSelector((state) => state.trainingPlans.selectedPlanType);
  const isLoading = useIsBusy(loadingPlans(useAppSelector(User.openAccountId)));

  const plan = (!isAdding && plans?.find(({ id }) => id === (saveAsPlanId ?? selectedPlanId))) || NEW;
  // So is one that was deleted meanwhile.
  const isNew = isAdding || (plans !== undefined && plan === NEW);
  const isOngoing = (isNew && plans?.length === 0 ? firstPlanType : getPlanType(plan)) === 1;
  // What was not touched follows the phase, whose dates may still be on their way.
  const [values, change] = useKeptFields('changes', getInitialForm(plan, getAvailableDate(today, plans), isCopy));

  const hasLeft = useRef(false);
  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    Keyboard.dismiss();
    dispatch(navigateBack());
  };
  useBackButton(leave);
  // The save has begun a refresh. Once that is over, the form closes upon the new state.
  const [isSaved, setSaved] = useState(false);
  const { save, isSaving } = useSave(() => setSaved(true));
  const close = useEffectEvent(leave);
  const isDone = isSaved && !isLoading;
  useEffect(() => {
    if (isDone) close();
  }, [isDone]);

  const checkAndSave = () => {
    Keyboard.dismiss();
    const refuse = (message: string) => showAlert('', message, [{ text: 'OK' }]);
    if (values.name === '') return refuse(texts.givePlanName);
    if (!isOngoing && values.endDate < values.startDate) return refuse(texts.errorDateRange);
    const changed = buildPlan(plan, values, isOngoing);
    if (isNew) save(addPlan({ plan: changed }));
    else if (isCopy) save(saveAsPlan({ plan: changed }));
    else save(savePlan({ plan: changed, pushBackFlag: false }));
  };

  const isBusy = isLoading || isSaving || isSaved;
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: isNew ? texts.addNewPlanTitle : texts.editPlanTitle,
          disabled: isBusy,
          headerLeft: <NavbarText text={navbar.cancel} onPress={leave} />,
          headerRight: <PrimaryText text={isNew ? navbar.add : navbar.save} onPress={checkAndSave} />,
        })}
      />
      <View style={styles.page}>
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
          <EditableInputRow title="Name" value={values.name} maxLength={50} onChangeText={(name) => change({ name })} />
          <ListDivider />
          {isOngoing ? (
            !isNew && <EditableSelectRow title="Type of plan" item="Ongoing" />
          ) : (
            <PlanDatesRows dates={values} onChange={change} />
          )}
          <ListDivider />
          <EditableInputRow
            multiline
            title={texts.instructionsTitle}
            placeholder={texts.instructionsPlaceHolder}
            value={values.instruction}
            onChangeText={(instruction) => change({ instruction })}
          />
          <ListDivider />
        </ScrollView>
        <LoadingOverlay inProgress={isBusy} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
