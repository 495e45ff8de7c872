import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { findGroupIcon } from '@/feature/userGroups/groupIcons';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { Choices, FilterPicker, useFilterChoice } from './FilterPicker';

/** Which group the listed clients are in. */
export default function GroupFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('group');
  const groups = useAppSelector((state) => state.userGroups.data);
  useEffect(() => void dispatch(userGroupGetList()), [dispatch]);
  const rows = groups.map(({ id, name, icon }) => ({
    key: `groupFilter_${id}`,
    text: name,
    icon: findGroupIcon(icon),
    value: id,
  }));
  const isEmpty = rows.length === 0;
  return (
    <FilterPicker title={texts.byGroup} choice={choice} canRemove={!isEmpty}>
      {isEmpty ? (
        <TextNullScreen type="userGroupFilter" />
      ) : (
        <Choices sections={[{ title: texts.header.selectGroup, data: rows }]} choice={choice} />
      )}
    </FilterPicker>
  );
}
