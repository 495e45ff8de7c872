import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getPrograms } from '@/feature/programs/actions';
import { NullProgram } from '@/feature/programs/ui/NullProgram';
import { ProgramList } from '@/feature/programs/ui/ProgramList';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { FilterPicker, useFilterChoice } from './FilterPicker';

const { sharedPrograms, myPrograms } = texts.header;

/** Which master program the listed clients follow. */
export default function ProgramFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('program');
  const { mine = [], shared = [] } = useAppSelector((state) => state.program.programs);
  useEffect(() => void dispatch(getPrograms()), [dispatch]);
  return (
    <FilterPicker title={texts.byProgram} choice={choice}>
      <ProgramList
        shared={{ title: sharedPrograms, data: shared, nullScreen: <NullProgram type="shared" /> }}
        mine={{ title: myPrograms, data: mine, nullScreen: <NullProgram type="mine" /> }}
        selected={Number(choice.chosen)}
        onSelect={choice.choose}
      />
    </FilterPicker>
  );
}
