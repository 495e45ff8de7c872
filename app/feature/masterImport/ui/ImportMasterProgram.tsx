import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { LOADING_PROGRAMS } from '@/feature/programs/model';
import { fetchMoreDataForMasterProgram, getTrainingPlanList, getWorkoutList } from '@/feature/programs/actions';
import type { ScreenProps } from '@/navigation/model';
import { useAppSelector } from '@/ui/store';
import { restructureImportMasterProgram } from '../model';
import { ImportPage } from './ImportPage';

/** Workouts from the phases of master programs. */
export default function ImportMasterProgram({ params }: ScreenProps<'ImportMasterProgram'>) {
  const dispatch = useDispatch();
  const program = useAppSelector((state) => state.program);
  const inProgress = useIsBusy(LOADING_PROGRAMS);
  const { sharedProgram, personalProgram } = restructureImportMasterProgram(program);
  return (
    <ImportPage
      title={params.title}
      from="masterProgram"
      shared={sharedProgram}
      personal={personalProgram}
      inProgress={inProgress}
      nodePressed={({ id, dataType }) => {
        if (dataType === 'program') dispatch(getTrainingPlanList(Number(id)));
        if (dataType === 'trainingPlan') dispatch(getWorkoutList(Number(id)));
      }}
      fetchMoreData={({ id, dataType, from }) => {
        if (dataType === 'trainingPlan' && from) dispatch(fetchMoreDataForMasterProgram(from, Number(id)));
      }}
    />
  );
}
