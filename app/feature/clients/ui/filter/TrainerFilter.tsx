import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { usePages } from '@/base/pagedList/usePages';
import { busyTrainers } from '@/feature/trainers/model';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { RefreshIndicator } from '@/ui/components/motion/RefreshIndicator';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { fetchMoreTrainers, getTrainers, searchTrainerByName } from '@/feature/trainers/actions';
import { trainerIsNotInSelectedLocation } from '../../filterRows';
import { clientFilterIcons } from '../clientFilterIcons';
import { TrainerFilterRow } from '@/feature/trainers/ui/TrainerFilterRow';
import { FilterPicker, RoomForButton, useFilterChoice } from './FilterPicker';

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
  const { data, searchList, onSearch } = useAppSelector((state) => state.userTrainers);
  const { loading } = usePages(busyTrainers());
  const trainers = onSearch ? searchList : data;
  useEffect(() => void dispatch(getTrainers()), [dispatch]);
  return (
    <FilterPicker title={texts.byTrainer} choice={choice}>
      {trainerIsNotInSelectedLocation(trainers, choice.chosen, location) && <NotInLocation />}
      <SearchBar placeholder={texts.searchForATrainer} onChangeText={(name) => dispatch(searchTrainerByName(name))} />
      <ListDivider />
      <RefreshIndicator refreshingDown={loading === 'next'}>
        {onSearch && trainers.length === 0 && !loading ? (
          <TextNullScreen type="trainerPicker" />
        ) : (
          <>
            <ListSection title={texts.header.selectTrainer} />
            <FlatList
              data={trainers}
              extraData={choice.chosen}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => (
                <TrainerFilterRow
                  trainer={item}
                  selected={item.id === choice.chosen}
                  onPress={() => choice.choose(item.id)}
                />
              )}
              ItemSeparatorComponent={Separator}
              ListFooterComponent={RoomForButton}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode="on-drag"
              onEndReachedThreshold={0.5}
              onEndReached={() => {
                if (!loading && !onSearch) dispatch(fetchMoreTrainers());
              }}
            />
          </>
        )}
        <LoadingOverlay inProgress={loading === 'first'} />
      </RefreshIndicator>
    </FilterPicker>
  );
}

const Separator = () => <ListDivider offset={64} />;

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  icon: { width: 24, height: 24 },
  warningText: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.orange1 },
});
