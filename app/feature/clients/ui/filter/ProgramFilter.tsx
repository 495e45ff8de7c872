import { useCallback, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { getPrograms } from '@/feature/programs/actions';
import { LOADING_PROGRAMS } from '@/feature/programs/model';
import { NullProgram } from '@/feature/programs/ui/NullProgram';
import { ProgramList } from '@/feature/programs/ui/ProgramList';
import { FirstLoad } from '@/ui/components/loading/FirstLoad';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { BUTTON_SPACE, FilterPicker, useFilterChoice } from './FilterPicker';

const { sharedPrograms, myPrograms } = texts.header;

/** Which master program the listed clients follow. */
export default function ProgramFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('program');
  const { mine, shared } = useAppSelector((state) => state.program.programs);
  const isLoading = useIsBusy(LOADING_PROGRAMS);
  const load = useCallback(() => void dispatch(getPrograms()), [dispatch]);
  useEffect(load, [load]);
  return (
    <FilterPicker title={texts.byProgram} choice={choice}>
      <FirstLoad isLoaded={mine !== undefined && shared !== undefined} isLoading={isLoading} onRetry={load}>
        <ProgramList
          shared={{ title: sharedPrograms, data: shared ?? [], nullScreen: <NullProgram type="shared" /> }}
          mine={{ title: myPrograms, data: mine ?? [], nullScreen: <NullProgram type="mine" /> }}
          selected={Number(choice.chosen)}
          bottomSpace={BUTTON_SPACE}
          onSelect={choice.choose}
        />
      </FirstLoad>
    </FilterPicker>
  );
}
