import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { LOADING_PROGRAMS } from '@/feature/programs/model';
import { useSave } from '@/base/saving/useSave';
import { aboutMasterPrograms } from '@/core/config';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { getPrograms } from '@/feature/programs/actions';
import { ProgramList } from '@/feature/programs/ui/ProgramList';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { FirstLoad } from '@/ui/components/loading/FirstLoad';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { openApp } from '@/ui/openers';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { subscribeToProgram } from '../actions';

const NoPrograms = () => (
  <View style={styles.none}>
    <NullScreen type="masterPrograms" size="small" onRetry={() => void openApp(aboutMasterPrograms)} />
  </View>
);

/** A leader chooses the program that the group's members follow, and its first day. */
export default function SubscribeToProgram({ params: { groupID } }: ScreenProps<'SubscribeToProgram'>) {
  const dispatch = useDispatch();
  const { mine, shared } = useAppSelector((state) => state.program.programs);
  const isLoading = useIsBusy(LOADING_PROGRAMS);
  const [selected, setSelected] = useKept<number | null>('program', null);
  const [isChoosingDay, setChoosingDay] = useState(false);
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  const load = useCallback(() => void dispatch(getPrograms()), [dispatch]);
  useEffect(load, [load]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: texts.subscribeTo,
          headerLeft: <BackButton disabled={isSaving} />,
          headerRight: (
            <PrimaryText text={navbar.next} disabled={selected === null} onPress={() => setChoosingDay(true)} />
          ),
        })}
      />
      <View style={styles.page}>
        <FirstLoad isLoaded={mine !== undefined && shared !== undefined} isLoading={isLoading} onRetry={load}>
          <ProgramList
            shared={{ title: texts.sharedPrograms.toUpperCase(), data: shared ?? [], nullScreen: <NoPrograms /> }}
            mine={{ title: texts.myPrograms.toUpperCase(), data: mine ?? [], nullScreen: <NoPrograms /> }}
            selected={selected}
            onSelect={setSelected}
          />
        </FirstLoad>
        <LoadingOverlay inProgress={isSaving} />
      </View>
      <DatePickerModal
        mode="select"
        visible={isChoosingDay}
        title={texts.selectDate}
        subtitle={false}
        selectButton={navbar.add}
        onDatesPicked={([day]) => {
          if (selected !== null && day) save(subscribeToProgram(groupID, selected, day));
        }}
        onRequestClose={() => setChoosingDay(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  none: { flexGrow: 1, padding: 36 },
});
