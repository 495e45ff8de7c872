import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { getUserLocations } from '@/feature/profile/actions';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { clientFilterIcons } from '../clientFilterIcons';
import { Choices, FilterPicker, useFilterChoice } from './FilterPicker';

/** At which of the business's locations the listed clients are. */
export default function LocationFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('location');
  const locations = useAppSelector(User.getUserLocations);
  useEffect(() => void dispatch(getUserLocations()), [dispatch]);
  const data = locations.map(({ id, name }) => ({
    key: String(id),
    text: name,
    icon: clientFilterIcons.selectedLocation,
    value: id,
  }));
  return (
    <FilterPicker title={texts.byLocation} choice={choice}>
      <Choices sections={[{ title: texts.header.selectLocation, data }]} choice={choice} />
    </FilterPicker>
  );
}
