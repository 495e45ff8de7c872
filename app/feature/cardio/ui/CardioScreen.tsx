import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { busyTotals } from '@/feature/summary/clientTotals';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { units as longUnits } from '@/base/settings/units';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { openComment } from '@/feature/comments/actions';
import { CommentButton } from '@/feature/comments/CommentButton';
import { numberOfComments } from '@/feature/comments/selectors';
import { openExerciseDetails } from '@/feature/exercises/actions';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { allowDeleteWorkout } from '@/feature/calendar/permissions';
import { titleOfItem } from '@/feature/calendar/selectors';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, HIT_SLOP, NavbarItem, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { useKept } from '@/navigation/workflow/useKept';
import { CoverableView } from '@/platform/covering';
import { BottomFloatingContainer } from '@/ui/components/BottomFloatingContainer';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { TOUCH_MARGIN } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { cardioImages } from '@/ui/media/cardioImages';
import { useAppSelector } from '@/ui/store';
import { dailyItemStatus } from '@/ui/texts/dialogs';
import { moreMenu } from '@/ui/texts/moreMenu';
import { cardio as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { closeCardio, deleteCardio, revertToScheduled, startWorkout, updateTargetDetail } from '../actions';
import type { CardioEntry } from '../model';
import { areStatsAvaialable } from '../stats';
import { getTargetDetailData, inUnitOf } from '../targets';
import { CardioInfo } from './CardioInfo';
import { CardioStatsSummary } from './CardioStatsSummary';
import { CardioTarget } from './target/CardioTarget';
import { useEntry } from './useEntry';
import { useHandOver } from './useHandOver';

const isCardio = (type: string) => type === 'cardio';
/** One cardio session of a day: what is planned, or what was done. */
export default function CardioScreen({ params: { id } }: ScreenProps<'Cardio'>) {
  const [isTargetOpen, setTargetOpen] = useKept('isTargetOpen', false);
  const { entry, isBusy, ...missing } = useEntry(id, isTargetOpen);
  const inProgress = useIsBusy(busyTotals(useClientID())) || isBusy;
  const name = useAppSelector((state) => titleOfItem(state, id, isCardio)) ?? '';
  if (entry) return <CardioView {...{ entry, inProgress, isTargetOpen, setTargetOpen }} />;
  return <MissingItem {...missing} isBusy={inProgress} title={name} />;
}

interface ViewProps {
  entry: CardioEntry;
  inProgress: boolean;
  isTargetOpen: boolean;
  setTargetOpen: (isOpen: boolean) => void;
}

function CardioView({ entry, inProgress, isTargetOpen, setTargetOpen }: ViewProps) {
  const dispatch = useDispatch();
  useBackButton(() => dispatch(navigateBack()));
  const { id, exerciseID, status, date, name } = entry;
  const title = getDayLabel(date, useToday());
  const isTrainer = useAppSelector(User.isTrainer);
  const mayDelete = useAppSelector((state) => allowDeleteWorkout(state, entry));
  const userID = useClientID();
  const comments = useAppSelector((state) => numberOfComments(state, id));
  const userAge = useAge();
  const units = useAppSelector(longUnits);
  const close = () => setTargetOpen(false);
  const { save, isSaving } = useSave(close);
  const { color: titleColor } = useTheme().appBar.title;
  const { handOver, onLayoutOfSave, ...bar } = useHandOver();

  const isScheduled = status === 'scheduled';
  const target = entry.targetDetail ?? { type: 0 as const };
  const hasStats = areStatsAvaialable(entry);
  const enterStats = () =>
    handOver(() => dispatch(navigateTo('CardioInputsData', { id, transition: { type: 'none' } })));
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: 'cardio' },
    first: [
      { option: hasStats ? moreMenu.editTrackedStats : moreMenu.enterStats, action: enterStats, hide: isScheduled },
    ],
    others: [
      {
        option: moreMenu.revertToScheduled,
        action: () => save(revertToScheduled(id)),
        hide: isScheduled,
      },
      {
        option: moreMenu.changeTarget,
        action: () => setTargetOpen(true),
        hide: !isTrainer || status === 'tracked' || target.type === 0,
      },
    ],
    mayDelete,
    onDelete: () => dispatch(deleteCardio(id, userID)),
  });
  return (
    <View style={styles.page}>
      {status === 'tracked' && <HideTalkingHead />}
      <Header
        {...buildHeaderProps({
          headerTitle: (
            <Animated.View style={bar.title}>
              <Label
                role="heading"
                fontWeight="bold"
                numberOfLines={1}
                style={[styles.headerTitle, { color: titleColor }]}
              >
                {title}
              </Label>
            </Animated.View>
          ),
          headerLeft: <CloseButton onPress={() => dispatch(closeCardio())} />,
          headerRight: (
            <Animated.View style={[styles.items, bar.items]}>
              <NavbarItem
                icon={navbarImages.graph}
                label="Exercise details"
                onPress={() => dispatch(openExerciseDetails(exerciseID))}
              />
              {!isScheduled && (
                <CommentButton
                  count={comments}
                  onPress={() =>
                    dispatch(openComment({ commentType: 'cardio', attachTo: id, attachToUser: userID, status }))
                  }
                />
              )}
              <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />
              <CoverableView
                isCovered
                onLayout={onLayoutOfSave}
                style={[styles.save, !bar.isTurning && styles.outside]}
              >
                <PrimaryText text="SAVE" />
              </CoverableView>
            </Animated.View>
          ),
          disabled: inProgress || isSaving,
        })}
      />
      <ScrollView bounces={false} contentContainerStyle={[styles.content, isScheduled && styles.aboveButton]}>
        <CardioInfo
          title={name}
          status={isScheduled ? dailyItemStatus.scheduled : dailyItemStatus.completed}
          exerciseImage={isScheduled ? cardioImages[exerciseID] : cardioImages.tracked}
          targetDetail={getTargetDetailData({ stats: target, unitDistance: units.unitDistance, exerciseID, userAge })}
        >
          {isScheduled && (
            <View style={styles.links}>
              {isTrainer && target.type === 0 && <LinkButton text="Set Target" onPress={() => setTargetOpen(true)} />}
              <LinkButton text="Mark as Complete" onPress={enterStats} />
            </View>
          )}
        </CardioInfo>
        {status === 'tracked' && hasStats && (
          <View style={styles.stats}>
            <CardioStatsSummary stats={entry} />
          </View>
        )}
      </ScrollView>
      {isScheduled && (
        <BottomFloatingContainer>
          <PrimaryButton text={texts.startButton} onPress={() => dispatch(startWorkout(id, status))} />
        </BottomFloatingContainer>
      )}
      <CardioTarget
        visible={isTargetOpen}
        title={texts.targetTitle}
        targetDetail={inUnitOf(target, units.unitDistance, exerciseID)}
        units={units}
        exerciseID={exerciseID}
        userAge={userAge ?? undefined}
        isSaving={isSaving}
        onApply={(applied) => save(updateTargetDetail(id, applied))}
        onClose={close}
      />
      {picker}
      <LoadingOverlay inProgress={inProgress || isSaving} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  headerTitle: { fontSize: 17 },
  items: { flexDirection: 'row', alignItems: 'center', gap: 2 * HIT_SLOP },
  save: { pointerEvents: 'none' },
  /** Beyond where the bar cuts off what its touch areas need. */
  outside: { position: 'absolute', left: '100%', marginLeft: TOUCH_MARGIN.right },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  aboveButton: { paddingBottom: 112 },
  // As far apart as their touch areas reach.
  links: { alignItems: 'center', gap: TOUCH_MARGIN.top + TOUCH_MARGIN.bottom, marginTop: 16 },
  stats: { alignSelf: 'stretch', marginTop: 32 },
});
