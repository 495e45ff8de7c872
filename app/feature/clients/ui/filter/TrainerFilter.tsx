import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { usePages } from '@/base/pagedList/usePages';
import { busyTrainers } from '@/feature/trainers/model';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { fetchMoreTrainers, getTrainers, searchTrainerByName } from '@/feature/trainers/actions';
import { trainerIsNotInSelectedLocation } from '../../filterRows';
import { clientFilterIcons } from '../clientFilterIcons';
import { TrainerRows } from '@/feature/trainers/ui/TrainerRows';
import { BUTTON_SPACE, FilterPicker, useFilterChoice } from './FilterPicker';

const NotInLocation = () => (
  <View style={styles.warning}>
    <Image source={clientFilterIcons.alert} style={styles.icon} />
    <Label style={styles.warningText}>{texts.trainerNotInLocation}</Label>
  </View>
);

/** Whose clients are listed. */
export default function TrainerFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('trainer');
  const location = useAppSelector((state) => state.clientList.filter.location);
  const { data, total, searchList, onSearch } = useAppSelector((state) => state.userTrainers);
  const { loading, failed } = usePages(busyTrainers());
  const [name, setName] = useState('');
  const trainers = onSearch ? searchList : data;
  const search = (text: string) => {
    setName(text);
    dispatch(searchTrainerByName(text));
  };
  useEffect(() => void dispatch(getTrainers()), [dispatch]);
  return (
    <FilterPicker title={texts.byTrainer} choice={choice}>
      {trainerIsNotInSelectedLocation(trainers, choice.chosen, location) && <NotInLocation />}
      <SearchBar placeholder={texts.searchForATrainer} onChangeText={search} />
      <ListDivider />
      {(!onSearch || trainers.length > 0) && <ListSection title={texts.header.selectTrainer} />}
      <TrainerRows
        trainers={trainers}
        foundBy={onSearch}
        chosen={choice.chosen}
        onChoose={choice.choose}
        empty={<TextNullScreen type="trainerPicker" />}
        isComplete={onSearch || (total !== null && data.length >= total)}
        loading={loading}
        failed={failed}
        mayExtend={total !== null}
        bottomSpace={BUTTON_SPACE}
        onRefresh={() => dispatch(onSearch ? searchTrainerByName(name) : getTrainers())}
        onExtend={() => dispatch(fetchMoreTrainers())}
      />
    </FilterPicker>
  );
}

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  icon: { width: 24, height: 24 },
  warningText: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.orange1 },
});
