import { useEffect } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { navigateTo } from '@/navigation/actions';
import type { ParamsOf } from '@/navigation/model';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { RefreshIndicator } from '@/ui/components/motion/RefreshIndicator';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { FlatList } from '@/ui/components/scrolling';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { Backdrop } from '@/ui/components/sheet/Backdrop';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { allPlansStrings as texts } from '@/ui/texts/trainingPlans';
import { colors } from '@/ui/theme/colors';
import { deletePlan, setCurrentTrainingPlan } from '../actions';
import { isOngoing as isOngoingOnly, isTimeOff, type TrainingPlan, loadingPlans } from '../model';
import { PhaseRow } from './PhaseRow';

const SLIDE = 500;

interface Props {
  /** Called when the drawer is out of sight. */
  hide: () => void;
}

/** All phases of a client and the time off between them, for their trainer. */
export function TrainingPhasesDrawer({ hide }: Props) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const user = useAppSelector(User.openAccountId);
  const { plans = [], selectedPlanId } = useAppSelector((state) => state.trainingPlans[user]) ?? {};
  const fromProgram = useAppSelector((state) => state.program.fromProgram);
  const isLoading = useIsBusy(loadingPlans(useAppSelector(User.openAccountId)));
  const { save, isSaving } = useSave(() => undefined);
  const isOngoing = isOngoingOnly(plans);

  const shown = useAnimatedValue(0);
  useEffect(() => timing(shown, 1, SLIDE).start(), [shown]);
  const close = () => timing(shown, 0, SLIDE).start(({ finished }) => finished && hide());
  useBackButton(close);

  const edit = (params: ParamsOf<'editPlan'>) => {
    dispatch(navigateTo('editPlan', { ...params, transition: { type: 'slideVertical' } }));
    close();
  };
  const select = (plan: TrainingPlan) => {
    dispatch(setCurrentTrainingPlan(plan.id, user));
    close();
  };

  const askHowToDelete = (planId: number) => {
    const remove = (moveUp: boolean) => () => save(deletePlan({ planId, moveUp }));
    const { delete: deleteThis, deleteMoveUp, cancel } = texts.actionSubOptions;
    buildActionSheet(
      [
        { option: deleteThis, action: remove(false) },
        { option: deleteMoveUp, action: remove(true) },
        { option: cancel },
      ],
      showSheet,
    )();
  };
  const openMenu = (plan: TrainingPlan, next: TrainingPlan | undefined) => {
    const { id: planId } = plan;
    const { saveAs, edit: change, delete: remove, cancel } = texts.actionOptions;
    const isFree = isTimeOff(plan);
    const removeTimeOff = () =>
      commonAlerts.showDeleteAlert(
        () => save(deletePlan({ planId, moveUp: true, nextPlanId: next?.id })),
        texts.deleteTimeOff,
        texts.deleteTimeOffMessage,
      );
    buildActionSheet(
      [
        { option: saveAs, hide: isFree || isOngoing, action: () => edit({ saveAsPlan: true, saveAsPlanId: planId }) },
        { option: change, hide: isFree, action: () => edit({ saveAsPlanId: planId }) },
        { option: remove, action: isFree ? removeTimeOff : () => askHowToDelete(planId) },
        { option: cancel },
      ],
      showSheet,
    )();
  };

  const drawerWidth = width * 0.8;
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [drawerWidth, 0] });
  return (
    <Portal>
      <Layer aria-label={texts.title} style={StyleSheet.absoluteFill}>
        <Backdrop shown={shown} color={colors.black1} opacity={0.6} onPress={close} />
        <Animated.View style={[styles.drawer, { width: drawerWidth, paddingTop: top, transform: [{ translateX }] }]}>
          <ListSection title={texts.title} size="medium" />
          <RefreshIndicator refreshing={isLoading}>
            <FlatList
              data={plans}
              keyExtractor={({ id, startDate }) => `${id} ${startDate}`}
              ItemSeparatorComponent={ListDivider}
              renderItem={({ item, index }) => {
                const next = plans[index + 1];
                // Time off goes with the phase that follows it.
                const hasMenu = !fromProgram && (!isTimeOff(item) || next !== undefined);
                return (
                  <PhaseRow
                    plan={item}
                    isSelected={item.id > 0 && item.id === selectedPlanId}
                    onPress={() => select(item)}
                    onMenu={hasMenu ? () => openMenu(item, next) : undefined}
                  />
                );
              }}
              ListFooterComponent={
                isOngoing || fromProgram ? null : (
                  <>
                    <ListDivider />
                    <TextLinkButton
                      text={texts.addNewPlan}
                      textStyle={styles.add}
                      onPress={() => edit({ newPlan: true })}
                    />
                  </>
                )
              }
            />
            <LoadingOverlay inProgress={isSaving} overlayColor={colors.activityOverlayColor} />
          </RefreshIndicator>
        </Animated.View>
      </Layer>
    </Portal>
  );
}

const styles = StyleSheet.create({
  drawer: { position: 'absolute', top: 0, bottom: 0, right: 0, backgroundColor: colors.white },
  add: { paddingHorizontal: 16, paddingVertical: 14, fontSize: 15, lineHeight: 20, fontWeight: '500' },
});
