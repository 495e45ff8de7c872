import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useFocusEvents } from '@/navigation/focusEvents';
import { KeyboardListener, KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { SearchBar, type SearchBarHandle } from '@/ui/components/searchBar/SearchBar';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { TOUCH_MARGIN } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { workoutBuilder as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { useNewExercise } from '../library/useNewExercise';
import { searchExercise, workoutBuilderSearchLoadMore } from '../../chooserActions';
import { EXERCISE_CHOICE, selectChooser } from '../../chooserSelectors';
import { FoundExercise, type Found } from './FoundExercise';

interface Props {
  /** One exercise takes another one's place. */
  singleChoice?: boolean;
  /** To begin with. */
  phrase?: string;
  /** The exercise that is replaced is not offered. */
  substituteExId?: number | null;
  onDone: () => void;
  onBack: () => void;
}

const Row = ({ item }: { item: Found }) => <FoundExercise {...item} />;

/** Finds exercises by their name and chooses them. What happens with them is up to the host. */
export function ExerciseChooser({
  singleChoice = false,
  phrase: wanted = '',
  substituteExId = null,
  onDone,
  onBack,
}: Props) {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const { data, phrase, total = 0 } = useAppSelector(selectChooser);
  const { loading, failed } = usePages(EXERCISE_CHOICE);
  const mayAdd = useAppSelector(User.allowEditCustomExercise);
  const [isTyping, setTyping] = useState(false);
  const [initial] = useState(phrase || wanted);
  const [typed, setTyped] = useState(initial);
  const field = useRef<SearchBarHandle>(null);
  useBackButton(onBack);
  useFocusEvents(({ type }) => type === 'willBlur' && Keyboard.dismiss());
  const open = useEffectEvent(() => {
    dispatch(searchExercise(initial));
    if (initial !== '') field.current?.focus();
  });
  useEffect(() => open(), []);

  const { begin } = useNewExercise();
  const rows = (data ?? []).filter((id) => id !== substituteExId).map((id): Found => ({ id, singleChoice }));
  const isComplete = data !== null && data.length >= total;
  const search = () => dispatch(searchExercise(typed));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: singleChoice ? 'Substitute' : 'Inserting',
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={dialogs.cancel} onPress={onBack} />,
          headerRight: <PrimaryText text={dialogs.done} onPress={onDone} />,
        })}
      />
      <SearchBar
        ref={field}
        defaultValue={initial}
        placeholder={texts.searchInputHint}
        onChangeText={(text) => {
          setTyped(text);
          dispatch(searchExercise(text));
        }}
      />
      <ListDivider />
      <KeyboardListener onShow={() => setTyping(true)} onHide={() => setTyping(false)} />
      <KeyboardSpacer>
        <PagedRows
          rows={rows}
          // It changes together with what it has found.
          foundBy={phrase}
          Row={Row}
          Separator={ListDivider}
          empty={<NullScreen type="search" />}
          isComplete={isComplete}
          loading={loading}
          failed={failed}
          onRefresh={search}
          onExtend={() => dispatch(workoutBuilderSearchLoadMore(phrase))}
        />
        {mayAdd && (
          <View style={[styles.footer, { paddingBottom: isTyping ? 0 : bottom }]}>
            <TextLinkButton text="+ Add custom exercise" onPress={() => begin()} linkButtonStyle={styles.add} />
          </View>
        )}
      </KeyboardSpacer>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  footer: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.listSeparatorColor },
  add: { marginVertical: TOUCH_MARGIN.top, alignItems: 'center' },
});
