import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { checkDateForBodystats } from '@/feature/bodyStats/actions';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { useClientID } from '@/navigation/useClientID';
import { showAlert } from '@/platform/alert';
import { Label } from '@/ui/components/Label';
import { SliderModal } from '@/ui/components/sheet/SliderModal';
import { NumberLabel } from '@/ui/components/texts';
import { FOCUS_INSIDE, Touchable } from '@/ui/components/Touchable';
import { useNow } from '@/ui/components/useNow';
import { formatDateTime } from '@/ui/format/dateHelper';
import { goals as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { updateGoalProgress } from '../../actions';
import { goalTypes } from '../../model';
import type { GoalTileData } from '../../tileData';
import { goalImages } from '../goalImages';
import { GoalTitle } from '../GoalTitle';
import { TileIcon } from '../TileIcon';
import { TileOptionsButton } from '../TileOptionsButton';
import { GoalProgressBar } from './GoalProgressBar';
import { useGoalMenu } from './useGoalMenu';

interface Props {
  goal: GoalTileData;
  /** A tap on a weight or nutrition goal. Custom goals answer by themselves: their progress is set here. */
  onTilePress?: ((goal: GoalTileData) => void) | undefined;
  /** It lies on a ground of its own. */
  noBackground?: boolean;
}

type Sheet = 'progress' | 'weight' | null;

/** A goal of the client in context, and how near it is. */
export const GoalProgressTile = memo(({ goal, onTilePress, noBackground = false }: Props) => {
  const dispatch = useDispatch();
  const userID = useClientID();
  const [sheet, setSheet] = useState<Sheet>(null);
  const close = () => setSheet(null);
  const openMenu = useGoalMenu(goal, { addWeight: () => setSheet('weight'), update: () => setSheet('progress') });

  const { id, type, title = '', achieved, currentProgress, progressBar } = goal;
  const isCustom = type === goalTypes.custom;
  const press = () => {
    if (!isCustom) onTilePress?.(goal);
    else if (achieved) showAlert(texts.archivedCustomGoal.title, texts.archivedCustomGoal.content, [{ text: 'OK' }]);
    else setSheet('progress');
  };
  const achievedTime = useNow((now) => formatDateTime(achieved, now, false, false, 'on'));
  const value = currentProgress && `${currentProgress.value} ${currentProgress.unit}`;
  const isPressable = isCustom || onTilePress !== undefined;
  return (
    <View style={[styles.tile, !noBackground && styles.ground]}>
      <Touchable
        role={isPressable ? 'button' : 'none'}
        accessibilityLabel={[title, value].filter(Boolean).join(', ')}
        disabled={!isPressable}
        onPress={press}
        style={[FOCUS_INSIDE, styles.main]}
      >
        <TileIcon
          icon={goalImages[type as keyof typeof goalImages] ?? goalImages.textGoal}
          isAchieved={achieved !== null}
        />
        <View style={styles.texts}>
          <View style={[styles.head, openMenu && styles.besideMenu]}>
            <View style={styles.title}>
              <GoalTitle title={title} />
            </View>
            {currentProgress && (
              <NumberLabel style={styles.figure}>
                {currentProgress.value}
                <Label style={styles.unit}>{currentProgress.unit}</Label>
              </NumberLabel>
            )}
          </View>
          {achieved && (
            <Label fontWeight="medium" style={styles.achieved}>
              {`Achieved ${achievedTime}`}
            </Label>
          )}
          {!achieved && progressBar && <GoalProgressBar data={progressBar} />}
        </View>
      </Touchable>
      {openMenu && (
        <View style={styles.menu}>
          <TileOptionsButton name={title} onPress={openMenu} />
        </View>
      )}
      {isCustom && (
        <SliderModal
          visible={sheet === 'progress'}
          title={title}
          value={progressBar?.[0]?.progress ?? 0}
          saveButtonText="Update"
          onCancel={close}
          onSave={(percent) => {
            close();
            dispatch(updateGoalProgress(id, userID, percent));
          }}
        />
      )}
      {type === goalTypes.weight && (
        <DatePickerModal
          mode="select"
          subtitle={false}
          visible={sheet === 'weight'}
          onDatesPicked={([day]) => day !== undefined && dispatch(checkDateForBodystats(day, userID))}
          onRequestClose={close}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { borderRadius: 10 },
  ground: { backgroundColor: colors.dashboardBg },
  main: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', gap: 12 },
  besideMenu: { paddingRight: 32 },
  title: { flex: 1 },
  figure: { marginVertical: -4, fontSize: 26, lineHeight: 30, color: colors.dark },
  unit: { fontSize: 13, color: colors.gray3 },
  achieved: { fontSize: 11, lineHeight: 14, color: colors.green3 },
  menu: { position: 'absolute', top: 16, right: 12 },
});
