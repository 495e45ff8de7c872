import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getUserTagList } from '@/feature/userTags/actions';
import { convertCustomTagsForRendering, convertSystemTagsForSectionRendering } from '@/feature/userTags/model';
import { userTagIcons } from '@/feature/userTags/ui/tagIcons';
import { useAppSelector } from '@/ui/store';
import { clientFilter as texts } from '@/ui/texts/clients';
import { getSelectedClientView } from '../../filterModel';
import { Choices, FilterPicker, useFilterChoice } from './FilterPicker';

/** Which tag the listed clients carry. Only active clients have automatic ones. */
export default function TagFilter() {
  const dispatch = useDispatch();
  const choice = useFilterChoice('tag');
  const tags = useAppSelector((state) => state.userTag.data);
  const isForActive = useAppSelector((state) => getSelectedClientView(state.clientList.filter) === 'activeClient');
  useEffect(() => void dispatch(getUserTagList()), [dispatch]);
  const groups = isForActive ? convertSystemTagsForSectionRendering(tags) : [convertCustomTagsForRendering([], tags)];
  const sections = groups.map(({ title, data }) => ({
    title,
    data: data.map((tag) => ({ key: tag.key, text: tag.title, icon: userTagIcons[tag.icon], value: tag.id })),
  }));
  return (
    <FilterPicker title={texts.byTag} choice={choice}>
      <Choices sections={sections} choice={choice} />
    </FilterPicker>
  );
}
