import { useDispatch } from 'react-redux';
import { isDeepEqual } from '@/core/isDeepEqual';
import { navigateBack } from '@/navigation/actions';
import { PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { useAppSelector } from '@/ui/store';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { resetExercisesTags, saveExistingExercise, updateTag } from '../../editorActions';
import { hasVelmo } from '../../selectors';
import { buildTagsArray } from '../../tags';
import { buildTagsConfig } from '../../vocabulary';
import { TagSectionsPage } from './TagSectionsPage';
import { useWorkingCopy } from './useWorkingCopy';

/** The tags of the exercise in the editor. Those of a new one are saved with it. */
export default function ExerciseTags({ params: { id } }: ScreenProps<'ExerciseTags'>) {
  const dispatch = useDispatch();
  const { tags, originalTags = tags } = useWorkingCopy(id);
  useWorkflowRoute();
  const isVelmo = useAppSelector(hasVelmo);
  const leave = () => {
    const now = buildTagsArray(tags, isVelmo);
    if (id !== undefined && !isDeepEqual(now, buildTagsArray(originalTags, isVelmo)))
      dispatch(saveExistingExercise(id, { tags: now }));
    dispatch(navigateBack());
  };
  return (
    <TagSectionsPage
      title={texts.tags}
      headerRight={<PrimaryText text={texts.clear} onPress={() => dispatch(resetExercisesTags())} />}
      sections={buildTagsConfig(isVelmo)}
      chosen={tags}
      none="None"
      onChoose={(type, value, singleChoice) => dispatch(updateTag(type, value, singleChoice))}
      onBack={leave}
    />
  );
}
