import { useDispatch } from 'react-redux';
import { ListSection } from '@/ui/components/list/ListSection';
import { useAppSelector } from '@/ui/store';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { leaveFilters, resetExerciseFilters, updateFilter } from '../../searchActions';
import { hasVelmo } from '../../selectors';
import { buildFiltersConfig } from '../../vocabulary';
import { TagSectionsPage } from './TagSectionsPage';

/** What the library is narrowed down to. The search follows when the page is left. */
export default function ExerciseRefine() {
  const dispatch = useDispatch();
  const filters = useAppSelector((state) => state.searchExercise.filters);
  const isVelmo = useAppSelector(hasVelmo);
  return (
    <TagSectionsPage
      title={texts.refine}
      sections={buildFiltersConfig(isVelmo)}
      chosen={filters}
      none="All"
      onChoose={(type, value, singleChoice) => dispatch(updateFilter('filters', type, value, singleChoice))}
      onBack={() => dispatch(leaveFilters())}
    >
      <ListSection action={{ text: 'Reset Filters', onPress: () => dispatch(resetExerciseFilters('filters')) }} />
    </TagSectionsPage>
  );
}
