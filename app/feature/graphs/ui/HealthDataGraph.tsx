import { useEffect, useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import {
  getHealthDataByGraphTypeAndEndDate,
  graphChangeWindow,
  resetGraph,
  saveDateFilterHealthData,
} from '@/feature/healthData/actions';
import { isMissingData } from '@/feature/healthData/days';
import { DESCRIPTION } from '@/feature/healthData/descriptions';
import { isAddableHealthDataType, TITLE } from '@/feature/healthData/kinds';
import { busyHealthGraph, TYPE, type HealthDataType } from '@/feature/healthData/model';
import {
  FILTER_OPTIONS,
  getNextStartEndDate,
  getPastStartEndDate,
  getStartEndDateByNumberOfMonth,
  type Period,
} from '@/feature/healthData/periods';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import { useIsOnTop } from '@/navigation/focusEvents';
import { useClientID } from '@/navigation/useClientID';
import { Label } from '@/ui/components/Label';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { graphView as texts } from '@/ui/texts/body';
import { connectApps } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { toHealthGraph } from '../healthGraph';
import { DateList } from './DateList';
import { GraphChart } from './GraphChart';
import { PeriodChips } from './PeriodChips';
import { SleepTimesChart } from './SleepTimesChart';

const healthTypeIcons: Partial<Record<HealthDataType, ImageSourcePropType>> = imageTable({
  bloodPressure: require('./images/bloodPressure.png'),
  step: require('./images/step.png'),
  restingHeartRate: require('./images/heartRate.png'),
  leanBodyMass: require('./images/lean-mass.png'),
  sleep: require('./images/sleep.png'),
});

const count = (number: number, unit: string) => `${number} ${unit}${number > 1 ? 's' : ''}`;
const toOption = (months: number) => ({
  months,
  text: months < 1 ? count(4 * months, 'week') : months < 12 ? count(months, 'month') : count(months / 12, 'year'),
});
const PERIODS = FILTER_OPTIONS.map(toOption);

const toText = (date: string) => (date ? dayjs(date).format(DisplayDateFormat) : '');

const untrackedTextOf = (type: HealthDataType) =>
  isAddableHealthDataType(type) || type === TYPE.leanBodyMass
    ? texts.unTrackedManualAddGraphNullText
    : texts.unTrackedGraphNullText;

/** Steps, heart rate, blood pressure or sleep, day by day. */
export function HealthDataGraph({ type }: { type: HealthDataType }) {
  const dispatch = useDispatch();
  const graph = useAppSelector((state) => state.selectedGraph);
  const { startDate, endDate, duration, isTracked, dataByDate } = graph;
  const userID = useClientID();
  const inProgress = useIsBusy(busyHealthGraph(userID, type));
  // Another client's graph may have been opened above.
  const isOther = useIsOnTop() && (graph.type !== type || graph.userID !== userID);
  useEffect(() => {
    if (isOther) dispatch(getHealthDataByGraphTypeAndEndDate(userID, type, getCurrentDate()));
  }, [dispatch, isOther, userID, type]);
  /** Where the arrows lead, until that is loaded. */
  const [ahead, setAhead] = useState<{ from: string; period: Period }>();
  const loaded = `${type} ${startDate} ${endDate}`;
  // A later load may lead back to where the arrows began.
  if (ahead && ahead.from !== loaded) setAhead(undefined);
  const shown = ahead?.period ?? graph;
  const { series, sections, settings, nights } = toHealthGraph(type, dataByDate, { startDate, endDate });

  const move = (period: Period, event: string) => {
    setAhead({ from: loaded, period });
    dispatch(graphChangeWindow(period.endDate));
    dispatch(qdUsageThrowEvent(event, { type }));
  };
  const choose = (months: number) => {
    setAhead({ from: loaded, period: getStartEndDateByNumberOfMonth(dayjs(), months) });
    dispatch(saveDateFilterHealthData(months));
  };
  /** Only clients themselves link their accounts. */
  const canConnect = useAppSelector(User.isClient) && !isTracked;
  const isSleep = type === TYPE.sleep;
  const title = TITLE[type] ?? '';
  const isMissing = isMissingData(dataByDate, { startDate, endDate });
  /** Of days that did not load, those that were known before would pass for all. */
  const isDrawn = series.length > 0 && (inProgress || !isMissing);
  const emptyPage = isMissing ? (
    <NullScreen
      type="connection"
      onRetry={() => dispatch(getHealthDataByGraphTypeAndEndDate(userID, type, endDate, duration))}
    />
  ) : (
    <NullScreen
      type="nutritionGraph"
      title={texts.graphNullTitle}
      text={isTracked ? texts.graphNullText : untrackedTextOf(type)}
      {...(canConnect && {
        onRetry: () => {
          dispatch(navigateTo('ConnectAppsAndDevices'));
          // Whoever comes back from there may have data by then.
          dispatch(resetGraph());
        },
        retryText: connectApps.connect,
      })}
    />
  );
  return (
    <View style={styles.page}>
      <DateList
        sections={sections}
        header={
          <>
            <PeriodChips options={PERIODS} selected={duration} disabled={!isTracked} onPress={choose} />
            <PaginationControl
              title={`${toText(shown.startDate)} - ${toText(shown.endDate)}`}
              disableInteractionLeft={!isTracked}
              disableInteractionRight={!isTracked}
              onPressLeft={() =>
                move(getPastStartEndDate(shown.startDate, duration), EVENT_ACTION.GRAPH_NAV_TIMEFRAME_PREV)
              }
              onPressRight={() =>
                move(getNextStartEndDate(shown.endDate, duration), EVENT_ACTION.GRAPH_NAV_TIMEFRAME_NEXT)
              }
            />
            {isSleep && <ListSection title="Total Sleep Hours" />}
            {isDrawn ? (
              <GraphChart title={title} series={series} settings={settings} months={duration} />
            ) : (
              <View style={styles.empty}>{!inProgress && emptyPage}</View>
            )}
            {isSleep && isDrawn && (
              <>
                <ListSection title="Sleep Times" />
                <SleepTimesChart nights={nights} labels={settings.xAxisLabels} />
              </>
            )}
            <ListSection title={title} {...(healthTypeIcons[type] !== undefined && { icon: healthTypeIcons[type] })} />
            <Label style={styles.description}>{DESCRIPTION[type]}</Label>
          </>
        }
      />
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  empty: { minHeight: 300 },
  description: { padding: 16, fontSize: 15, lineHeight: 21, color: colors.gray3 },
});
