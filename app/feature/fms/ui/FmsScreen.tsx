import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AnimatedEditNavbar } from '@/feature/calendar/ui/item/AnimatedEditNavbar';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { openFmsGraphByType } from '@/feature/graphs/actions';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { navigateBack, navigateTo, setParams } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { scheduledImages } from '@/ui/media/statusIcons';
import { fms as texts } from '@/ui/texts/body';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { deleteFMS, switchFMS, updateFmsType } from '../actions';
import { toEntries } from '../model';
import { FmsForm } from './FmsForm';
import { FmsResults } from './FmsResults';
import { useAssessment } from './useAssessment';

/** An assessment of how a client moves: planned, done, or being entered. */
export default function FmsScreen({ params, routeKey }: ScreenProps<'FMS' | 'FMSEdit'>) {
  const { id, edit = false, isNavigatedFromGraph = false } = params;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { record, fmsType, userID, isBusy, ...missing } = useAssessment(id, edit);
  const date = record?.date ?? params.date ?? '';
  const today = useToday();
  const headerTitle = date ? getDayLabel(date, today) : 'FMS';
  const isForm = edit && record !== undefined;
  const isScheduled = record?.status === 'scheduled';
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: 'fms' },
    others: [
      {
        option: record?.type === 'modified' ? texts.options.changeToFull : texts.options.changeToModify,
        action: () => dispatch(switchFMS(id, userID)),
        hide: !isScheduled,
      },
    ],
    onDelete: () => dispatch(deleteFMS({ id })),
  });
  useBackButton(() => dispatch(navigateBack()), !isForm);
  if (!record) return <MissingItem {...missing} isBusy={isBusy} title={headerTitle} />;
  if (isForm) return <FmsForm record={record} title={headerTitle} />;

  const chooseType = buildActionSheet(
    [
      { option: texts.modifiedTitle, action: () => dispatch(updateFmsType(id, userID, 'modified')) },
      { option: texts.fullTitle, action: () => dispatch(updateFmsType(id, userID, 'full')) },
      { option: moreMenu.cancel },
    ],
    showSheet,
  );
  const enterResults = () => {
    if (missing.error) missing.onRetry();
    dispatch(setParams(routeKey, { edit: true }));
  };
  return (
    <View style={styles.page}>
      {!isScheduled && <HideTalkingHead />}
      <Header
        {...buildHeaderProps({
          headerTitle,
          headerLeft: <BackButton close={!isNavigatedFromGraph} />,
          headerRight: (
            <AnimatedEditNavbar
              showEdit={!isScheduled}
              isNavigatedFromGraph={isNavigatedFromGraph}
              hideCommentButton
              isLeavingEdit={(route) => route === 'FMSEdit'}
              openMenu={showMenu}
              openGraph={() => dispatch(openFmsGraphByType('totalscore', record.type))}
              onEdit={() => dispatch(navigateTo('FMSEdit', { ...params, edit: true, transition: { type: 'none' } }))}
            />
          ),
          disabled: isBusy,
        })}
      />
      {isScheduled ? (
        <TrackPanel
          title={record.type === 'modified' ? texts.modifiedTitle : texts.fullTitle}
          status={texts.scheduled}
          image={scheduledImages.fms}
          trackText={texts.addStats}
          onTrack={fmsType ? enterResults : chooseType}
        />
      ) : (
        <FmsResults type={record.type} results={toEntries(record)} score={record.score} />
      )}
      {picker}
      <LoadingOverlay inProgress={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
