import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { isDeepEqual } from '@/core/isDeepEqual';
import { navigateTo } from '@/navigation/actions';
import { FilterBadge } from '@/navigation/bar/Badge';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownMenu } from '@/navigation/bar/HeaderDropDownMenu';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { useIsOnTop } from '@/navigation/focusEvents';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { Icon } from '@/platform/icon';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { useAppSelector } from '@/ui/store';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { loadMore, searchExercises, updateFilter, updatePhrase } from '../../searchActions';
import { LIBRARY } from '../../searchReducer';
import { buildBadgeCount } from '../../tags';
import { sortBy } from '../../vocabulary';
import { ExerciseAddButton } from './ExerciseAddButton';
import { ExerciseListRow } from './ExerciseListRow';
import { libraryImages } from './libraryImages';

/** The add button must not cover the last name. */
const BUTTON_SPACE = 80;

const Separator = () => <ListDivider offset={80} />;

/** The exercise library as trainers manage it. */
export default function ExerciseSearch() {
  const dispatch = useDispatch();
  const { exercises, total, phrase, filters, foundBy } = useAppSelector((state) => state.searchExercise);
  const { loading, failed } = usePages(LIBRARY);
  const mayAdd = useAppSelector(User.allowEditCustomExercise);
  const { color, disabledColor } = useTheme().appBar.button.text;
  useWorkflowRoute();
  const count = buildBadgeCount(filters);
  const isComplete = total !== null && exercises.length >= total;
  const isSearching = loading === 'first';
  const search = () => dispatch(searchExercises());
  // Also after a restart.
  useEffect(() => void dispatch(searchExercises()), [dispatch]);
  // The phone's back button leaves the filters without a search. That the old ones found nothing says nothing of the new.
  const isOnTop = useIsOnTop();
  const isOutdated = isOnTop && exercises.length === 0 && foundBy && !isDeepEqual(foundBy.filters, filters);
  useEffect(() => {
    if (isOutdated) dispatch(searchExercises());
  }, [dispatch, isOutdated]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: texts.title,
          headerTitleReplaceable: false,
          disabled: isSearching,
          headerLeft: <CloseButton />,
          headerRight: (
            <>
              <HeaderDropDownMenu
                label="Sort"
                data={[{ data: sortBy }]}
                onPress={({ value }) => {
                  dispatch(updateFilter('sortBy', 'sortBy', value, true));
                  search();
                }}
              >
                <Icon source={libraryImages.sort} color={isSearching ? disabledColor : color} style={styles.sort} />
              </HeaderDropDownMenu>
              <View>
                <NavbarItem
                  icon={navbarImages.filter}
                  label={count > 0 ? `Filter, ${count} chosen` : 'Filter'}
                  onPress={() => dispatch(navigateTo('ExerciseRefine'))}
                />
                {count > 0 && (
                  <View style={styles.badge}>
                    <FilterBadge count={count} />
                  </View>
                )}
              </View>
            </>
          ),
        })}
      />
      <SearchBar
        placeholder={texts.searchPlaceholder}
        defaultValue={phrase}
        onChangeText={(text) => dispatch(updatePhrase(text))}
      />
      <ListDivider />
      <KeyboardSpacer>
        <PagedRows
          rows={exercises}
          foundBy={foundBy}
          Row={ExerciseListRow}
          Separator={Separator}
          empty={phrase !== '' || count > 0 ? <NullScreen type="search" /> : <View />}
          bottomSpace={mayAdd ? BUTTON_SPACE : 0}
          isComplete={isComplete}
          loading={loading}
          failed={failed}
          mayExtend={total !== null}
          onRefresh={search}
          onExtend={() => dispatch(loadMore())}
        />
      </KeyboardSpacer>
      {mayAdd && <ExerciseAddButton />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  sort: { width: 24, height: 24, margin: 6 },
  badge: { pointerEvents: 'none', position: 'absolute', top: 0, right: 4 },
});
