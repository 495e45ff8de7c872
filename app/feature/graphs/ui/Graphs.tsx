import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { checkDateForBodystats } from '@/feature/bodyStats/actions';
import { openingDay } from '@/feature/calendar/model';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { openHealthDataGraph } from '@/feature/healthData/actions';
import { isAddableHealthDataType, isHealthDataType } from '@/feature/healthData/kinds';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { CloseButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { useBackButton } from '@/ui/components/useBackButton';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { openBodystatsGraphByType, openFmsGraphByType } from '../actions';
import { dropDownMenuData, isFMS } from '../model';
import { BodyStatsFmsGraph } from './BodyStatsFmsGraph';
import { HealthDataGraph } from './HealthDataGraph';

/** One graph at a time; the title is a menu of the others. */
export default function Graphs({ params: { type: page } }: ScreenProps<'Graphs'>) {
  const dispatch = useDispatch();
  const type = useAppSelector((state) => (isHealthDataType(page) ? page : state.graphs.type));
  const userID = useClientID();
  const isAdding = useIsBusy(openingDay(userID));
  const [isPicking, setPicking] = useState(false);
  useBackButton(() => dispatch(navigateBack()));

  const menu = dropDownMenuData(page).map(({ tab, title, data }) => ({
    title,
    data: data.map((item) => ({ text: item.title, type: item.type, tab })),
  }));
  const items = menu.flatMap(({ data }) => data);
  const title = items.find((item) => item.type === type)?.text ?? '';
  const open = (item: (typeof items)[number]) => {
    if (isHealthDataType(item.type)) dispatch(openHealthDataGraph(item.type));
    else if (isFMS(item.tab)) dispatch(openFmsGraphByType(item.type, item.tab));
    else dispatch(openBodystatsGraphByType(item.type));
  };
  const add = () => {
    if (isAddableHealthDataType(type)) dispatch(navigateTo('AddHealthData', { type, date: getCurrentDate() }));
    else setPicking(true);
  };
  return (
    <View style={styles.page}>
      <Header
        headerTitleReplaceable={false}
        {...buildHeaderProps({
          headerLeft: <CloseButton />,
          headerTitle: <HeaderDropDownTitle title={title} data={menu} onPress={open} alignCenter isFolding />,
          headerRight: (page === 'bodystats' || isAddableHealthDataType(page)) && (
            <PrimaryText text="Add" disabled={isAdding} onPress={add} />
          ),
        })}
      />
      {isHealthDataType(page) ? <HealthDataGraph key={page} type={page} /> : <BodyStatsFmsGraph title={title} />}
      <DatePickerModal
        mode="select"
        visible={isPicking}
        onDatesPicked={([date]) => date !== undefined && dispatch(checkDateForBodystats(date, userID))}
        onRequestClose={() => setPicking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
