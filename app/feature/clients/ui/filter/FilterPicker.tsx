import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isDeepEqual } from '@/core/isDeepEqual';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { Size } from '@/ui/components/list/ListItem';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { SectionList } from '@/ui/components/scrolling';
import { MoreBottomButton } from '@/ui/components/MoreBottomButton';
import { useAppSelector } from '@/ui/store';
import { removeFilter } from '@/ui/texts/clients';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { addFilter } from '../../actions';
import type { ClientListFilter, FilterKind } from '../../filterModel';

/** What is chosen for this kind of filter. It counts once it is added or saved. */
export function useFilterChoice<Kind extends FilterKind>(kind: Kind) {
  const dispatch = useDispatch();
  const saved = useAppSelector((state) => state.clientList.filter[kind]);
  // While the screen closes, its button keeps its word.
  const [isSaved] = useState(Boolean(saved));
  const [chosen, choose] = useKept<ClientListFilter[Kind] | null>('chosen', saved ?? null);
  return {
    chosen,
    choose,
    isSaved,
    save: () => dispatch(addFilter(kind, chosen as ClientListFilter[Kind])),
    clear: () => choose(null),
  };
}

interface Props {
  title: string;
  choice: Pick<ReturnType<typeof useFilterChoice>, 'chosen' | 'isSaved' | 'save' | 'clear'>;
  /** There is something to choose from. */
  canSave?: boolean;
  canRemove?: boolean;
  children: ReactNode;
}

/** The screen around the values of one kind of filter. */
export function FilterPicker({ title, choice, canSave = true, canRemove = true, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { chosen, isSaved, save, clear } = choice;
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <BackButton />,
          headerRight: canSave && <PrimaryText text={isSaved ? navbar.save : navbar.add} onPress={save} />,
        })}
      />
      {children}
      {Boolean(chosen) && canRemove && (
        <View style={[styles.remove, { bottom }]}>
          <MoreBottomButton text={removeFilter.removeThisFilter} onPress={clear} />
        </View>
      )}
    </View>
  );
}

interface Choice<Value> {
  key: string;
  text: string;
  icon: ImageSourcePropType;
  value: Value;
}
interface ChoicesProps<Value> {
  sections: { title: string; data: Choice<Value>[] }[];
  choice: { chosen: unknown; choose: (value: Value) => void };
}

/** The values, one of which can be chosen. */
export const Choices = <Value,>({ sections, choice: { chosen, choose } }: ChoicesProps<Value>) => (
  <SectionList<Choice<Value>, { title: string }>
    sections={sections}
    extraData={chosen}
    renderSectionHeader={({ section }) => <ListSection title={section.title} />}
    renderItem={({ item: { text, icon, value } }) => (
      <SelectableItem
        size={Size.Settings}
        text={text}
        icon={icon}
        selected={isDeepEqual(value, chosen)}
        onPress={() => choose(value)}
      />
    )}
    ItemSeparatorComponent={Separator}
    renderSectionFooter={({ section }) => (section.data.length > 0 ? <ListDivider /> : null)}
    ListFooterComponent={RoomForButton}
  />
);

const Separator = () => <ListDivider offset={52} />;

/** Lets the last row scroll clear of the button below. */
export const BUTTON_SPACE = 75;
const RoomForButton = () => <View style={styles.room} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  remove: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  room: { height: BUTTON_SPACE },
});
