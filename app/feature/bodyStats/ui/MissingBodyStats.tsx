import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import type { BodyStatsParams } from '@/navigation/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { closeBodyStats, updateBodyStatsByID } from '../actions';

/** In place of an entry that loads, has not come, or is gone. */
export function MissingBodyStats({ id, date }: Pick<BodyStatsParams, 'id' | 'date'>) {
  const dispatch = useDispatch();
  const today = useToday();
  const inProgress = useAppSelector(({ bodyStats }) => bodyStats.inProgress);
  const error = useAppSelector(({ bodyStats }) => bodyStats.error[id]?.error);
  const close = () => dispatch(closeBodyStats());
  useBackButton(close);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: date ? getDayLabel(date, today) : 'BodyStats',
          headerLeft: <CloseButton onPress={close} />,
        })}
      />
      {!inProgress &&
        (error === 'CONNECTION_ERROR' ? (
          <NullScreen type="connection" onRetry={() => dispatch(updateBodyStatsByID(id))} />
        ) : (
          <NullScreen type="deletedEntry" />
        ))}
      <LoadingOverlay inProgress={inProgress} overlayColor={colors.transparent} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
