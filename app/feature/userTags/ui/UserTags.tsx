import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { BUSY_TAGS } from '../model';
import * as User from '@/base/account/selectors';
import { isDeepEqual } from '@/core/isDeepEqual';
import { setUserTag } from '@/feature/clientAdmin/actions';
import { updateUserProfile } from '@/feature/profile/actions';
import { navigateBack } from '@/navigation/actions';
import { Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { userTags as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { getUserTagList } from '../actions';
import { convertAutoTagsForRendering, convertCustomTagsForRendering } from '../model';
import { userTagIcons } from './tagIcons';

const NONE: string[] = [];

/** A client's tags. The business's own ones can be chosen; the choice is saved when the screen is left. */
export default function UserTags({ params: { id } }: ScreenProps<'UserTags'>) {
  const dispatch = useDispatch();
  const automatic = useAppSelector((state) => User.profileById(state, id)?.tags?.system ?? NONE);
  const saved = useAppSelector((state) => User.profileById(state, id)?.tags?.user ?? NONE);
  const tags = useAppSelector((state) => state.userTag.data);
  const isLoading = useIsBusy(BUSY_TAGS);
  /** In their order. The client's tags may arrive, or change, while the page is open. */
  const [choices, choose] = useKept<[tag: string, isChosen: boolean][]>('choices', []);
  const selected = choices.reduce(
    (list, [tag, isChosen]) => [...list.filter((other) => other !== tag), ...(isChosen ? [tag] : [])],
    saved,
  );
  useEffect(() => {
    dispatch(getUserTagList());
    // All are saved together, also those that were chosen on another device since.
    dispatch(updateUserProfile(id));
  }, [dispatch, id]);

  const leave = () => {
    if (!isDeepEqual(selected, saved)) dispatch(setUserTag(id, selected));
    dispatch(navigateBack());
  };
  useBackButton(leave);
  const sections = [
    { ...convertAutoTagsForRendering(automatic), subtext: texts.autoTagsFooter },
    { ...convertCustomTagsForRendering(selected, tags), subtext: '' },
  ];
  return (
    <View style={styles.page}>
      <Header headerTitle="Tags" headerTitleReplaceable={false} headerLeft={<BackButton onPress={leave} />} />
      <View style={styles.page}>
        <ScrollView>
          {sections.map(({ title, data, subtext }) => (
            <View key={title}>
              <ListSection title={title} />
              {data.map(({ key, name, title: text, icon, selectable, selected: isSelected = false }) => (
                <View key={key}>
                  <SelectableItem
                    size="settings"
                    text={text}
                    icon={userTagIcons[icon]}
                    selected={isSelected}
                    {...(selectable && { onPress: () => choose([...choices, [name, !isSelected]]) })}
                  />
                  <ListDivider offset={52} />
                </View>
              ))}
              <ListSection size="medium" subtext={subtext} topSeparator={false} bottomSeparator={false} />
            </View>
          ))}
        </ScrollView>
        <LoadingOverlay inProgress={isLoading && tags.length === 0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
