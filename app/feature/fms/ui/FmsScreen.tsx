import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AnimatedEditNavbar } from '@/feature/calendar/ui/item/AnimatedEditNavbar';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { openFmsGraphByType } from '@/feature/graphs/actions';
import { HideTalkingHead } from '@/feature/messenger/ui/TalkingHeadHold';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { scheduledImages } from '@/ui/media/statusIcons';
import { useAppSelector } from '@/ui/store';
import { fms as texts } from '@/ui/texts/body';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { deleteFMS, switchFMS, updateFms, updateFmsType } from '../actions';
import { toEntries, withTypeOf } from '../model';
import { assessment, chosenType } from '../selectors';
import { FmsForm } from './FmsForm';
import { FmsResults } from './FmsResults';

/** An assessment of how a client moves: planned, done, or being entered. */
export default function FmsScreen({ params, routeKey }: ScreenProps<'FMS' | 'FMSEdit'>) {
  const { id, edit = false, isNavigatedFromGraph = false } = params;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const stored = useAppSelector((state) => assessment(state, id));
  const fmsType = useAppSelector(chosenType);
  const inProgress = useAppSelector((state) => state.fms.inProgress);
  const isDeleted = useAppSelector((state) => state.fms.notFound.includes(id));
  const record = stored && withTypeOf(stored, fmsType);
  const date = record?.date ?? params.date;
  const today = useToday();
  const headerTitle = date ? getDayLabel(date, today) : 'FMS';
  const isForm = edit && record !== undefined;
  const isScheduled = record?.status === 'scheduled';
  const { showMenu, picker } = useItemMenu({
    item: { date: record?.date ?? '', id, type: 'fms' },
    others: [
      {
        option: record?.type === 'modified' ? texts.options.changeToFull : texts.options.changeToModify,
        action: () => dispatch(switchFMS(id)),
        hide: !isScheduled,
      },
    ],
    onDelete: () => dispatch(deleteFMS(id)),
  });
  useBackButton(() => dispatch(navigateBack()), !isForm);
  if (isForm) return <FmsForm record={record} title={headerTitle} inProgress={inProgress} />;

  const chooseType = buildActionSheet(
    [
      { option: texts.modifiedTitle, action: () => dispatch(updateFmsType(id, 'modified')) },
      { option: texts.fullTitle, action: () => dispatch(updateFmsType(id, 'full')) },
      { option: moreMenu.cancel },
    ],
    showSheet,
  );
  const enterResults = () => dispatch(navigateTo('FMS', { ...params, edit: true }, routeKey));
  return (
    <View style={styles.page}>
      {record?.status === 'tracked' && <HideTalkingHead />}
      <Header
        {...buildHeaderProps({
          headerTitle,
          headerLeft: <BackButton close={!isNavigatedFromGraph} />,
          headerRight: (
            <AnimatedEditNavbar
              hidden={!record}
              showEdit={record?.status === 'tracked'}
              isNavigatedFromGraph={isNavigatedFromGraph}
              hideCommentButton
              isLeavingEdit={(route) => route === 'FMSEdit'}
              openMenu={showMenu}
              openGraph={() => record && dispatch(openFmsGraphByType('totalscore', record.type))}
              onEdit={() => dispatch(navigateTo('FMSEdit', { ...params, edit: true, transition: { type: 'none' } }))}
            />
          ),
          disabled: inProgress,
        })}
      />
      {!record &&
        !inProgress &&
        (isDeleted ? (
          <NullScreen type="deletedEntry" />
        ) : (
          <NullScreen type="connection" onRetry={() => dispatch(updateFms(id))} />
        ))}
      {record &&
        (isScheduled ? (
          <TrackPanel
            title={record.type === 'modified' ? texts.modifiedTitle : texts.fullTitle}
            status={texts.scheduled}
            image={scheduledImages.fms}
            trackText={texts.addStats}
            onTrack={fmsType ? enterResults : chooseType}
          />
        ) : (
          <FmsResults type={record.type} results={toEntries(record)} score={record.score} />
        ))}
      {record && picker}
      <LoadingOverlay inProgress={inProgress} {...(!record && { overlayColor: colors.transparent })} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
