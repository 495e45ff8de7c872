import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { usePages } from '@/base/pagedList/usePages';
import { busyTrainers } from '@/feature/trainers/model';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { ListSection } from '@/ui/components/list/ListSection';
import { useAppSelector } from '@/ui/store';
import { trainerPicker as texts } from '@/ui/texts/clients';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { fetchMoreTrainersByLocation, getTrainersByLocation } from '@/feature/trainers/actions';
import { onTrainerSelect } from '../../assignmentActions';
import { TrainerRows } from '@/feature/trainers/ui/TrainerRows';

/** Who will train a client at the chosen location. */
export default function TrainerPicker({ params }: ScreenProps<'TrainerPicker'>) {
  const { userID, locationID, onSaveType, title = 'Select A User' } = params;
  const dispatch = useDispatch();
  const [chosen, setChosen] = useKept<number | null>('trainer', null);
  const trainers = useAppSelector((state) => state.userTrainers.byLocation[locationID]);
  const { loading, failed } = usePages(busyTrainers(locationID));
  const isLoading = loading === 'first';
  const [isMissing] = useState(!trainers?.data.length);
  const load = () => dispatch(getTrainersByLocation(locationID));
  useEffect(() => {
    if (isMissing) dispatch(getTrainersByLocation(locationID));
  }, [dispatch, isMissing, locationID]);
  const save = () => {
    if (chosen !== null) dispatch(onTrainerSelect(userID, locationID, chosen, onSaveType));
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <BackButton />,
          headerRight: <PrimaryText text={navbar.save} disabled={chosen === null || isLoading} onPress={save} />,
        })}
      />
      <ListSection title={texts.sectionHeader} />
      <TrainerRows
        trainers={trainers?.data ?? []}
        chosen={chosen}
        onChoose={setChosen}
        empty={<></>}
        isComplete={trainers !== undefined && trainers.data.length >= trainers.total}
        loading={loading}
        failed={failed}
        mayExtend={trainers !== undefined}
        onRefresh={load}
        onExtend={() => dispatch(fetchMoreTrainersByLocation(locationID))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
