import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AnimatedEditNavbar } from '@/feature/calendar/ui/item/AnimatedEditNavbar';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { openComment } from '@/feature/comments/actions';
import { numberOfComments } from '@/feature/comments/selectors';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { scheduledImages } from '@/ui/media/statusIcons';
import { useAppSelector } from '@/ui/store';
import { bodyStats as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { deleteBodyStats } from '../actions';
import type { BodyStatEntry } from '../model';
import { TrackedBodyStats } from './bodyStatsInfo/TrackedBodyStats';
import { useEntry } from './useEntry';

type Props = ScreenProps<'BodyStatsInfo'>;

/** A day's body stats: what was measured, or the way to enter it. */
export default function BodyStatsInfo({ params }: Props) {
  const { id, date } = params;
  const today = useToday();
  const { entry, isBusy, ...missing } = useEntry(id);
  if (entry) return <Info entry={entry} inProgress={isBusy} params={params} />;
  return <MissingItem {...missing} isBusy={isBusy} title={date ? getDayLabel(date, today) : texts.scheduledTitle} />;
}

function Info({ entry, inProgress, params }: { entry: BodyStatEntry; inProgress: boolean } & Pick<Props, 'params'>) {
  const dispatch = useDispatch();
  const today = useToday();
  const { id, date, status } = entry;
  const { isNavigatedFromGraph = false } = params;
  const userID = useClientID();
  const comments = useAppSelector((state) => numberOfComments(state, id, 'bodyStats'));

  useBackButton(() => dispatch(navigateBack()));
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: 'bodyStat' },
    onDelete: () => dispatch(deleteBodyStats({ id, date, userID })),
  });
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(date, today),
          headerLeft: <BackButton close={!isNavigatedFromGraph} disabled={inProgress} />,
          headerRight: (
            <AnimatedEditNavbar
              showEdit={status === 'tracked'}
              isNavigatedFromGraph={isNavigatedFromGraph}
              isLeavingEdit={(route) => route === 'BodyStats'}
              numberOfComments={comments}
              openComment={() =>
                dispatch(openComment({ commentType: 'bodyStats', attachTo: id, attachToUser: userID, status }))
              }
              openMenu={showMenu}
              onEdit={() => dispatch(navigateTo('BodyStats', { ...params, transition: { type: 'none' } }))}
            />
          ),
          disabled: inProgress,
        })}
      />
      {status === 'tracked' ? (
        <TrackedBodyStats entry={entry} disableGraphs={isNavigatedFromGraph} />
      ) : (
        <TrackPanel
          title={texts.scheduledTitle}
          trackText={texts.scheduledButton}
          image={scheduledImages.bodyStats}
          onTrack={() => dispatch(navigateTo('BodyStats', params))}
        />
      )}
      {picker}
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
