import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ClientRecord } from '@/feature/clients/model';
import { KEEPS_FOCUS } from '@/platform/textInput';
import { AnimatedVisibility, slideUp } from '@/ui/components/motion/AnimatedVisibility';
import { ScrollView } from '@/ui/components/scrolling';
import { chipsImages } from '@/ui/components/searchBar/chipsImages';
import { colors } from '@/ui/theme/colors';
import { clearClients, updateNewMessageUsers } from '../actions';
import { ChipsInput, type ChipsInputHandle } from './ChipsInput';
import { RecipientResults } from './RecipientResults';

/** So much of the page below it is covered while nobody searches. */
export const CHIPS_INPUT_DEFAULT_HEIGHT = 55;

interface Props {
  selectedClients: readonly ClientRecord[];
  /** The new list. */
  onChange: (clients: ClientRecord[]) => void;
  /** So many can be chosen. */
  limit?: number;
  /** Who was chosen is only shown. */
  isFixed?: boolean;
  /** Who was found covers what lies below, or does so no longer. */
  onCover?: (isCovering: boolean) => void;
}

/**
 * Lies over the top of the view around it: who was chosen, and a field to search for more. While the user searches, who
 * was found covers the rest of that view.
 */
export const RecipientPicker = ({ show = false, ...picker }: Props & { show?: boolean }) => (
  <AnimatedVisibility visible={show} duration={400} styleBuilder={slideUp} style={StyleSheet.absoluteFill}>
    <Picker {...picker} />
  </AnimatedVisibility>
);

function Picker({ selectedClients, onChange, limit = 6, isFixed = false, onCover }: Props) {
  const dispatch = useDispatch();
  const field = useRef<ChipsInputHandle>(null);
  const chips = useRef<ScrollView>(null);
  const [text, setText] = useState('');
  const [isSearching, setSearching] = useState(false);

  const clear = () => {
    setText('');
    dispatch(clearClients());
  };
  const leave = () => {
    field.current?.combineChips();
    field.current?.clearValue();
    setSearching(false);
    clear();
  };
  const search = (next: string) => {
    setText(next);
    setSearching(true);
    dispatch(next === '' ? clearClients() : updateNewMessageUsers({ search: next }));
  };
  const add = (person: ClientRecord) => {
    if (selectedClients.length >= limit) return;
    field.current?.clearValue(true);
    clear();
    onChange([...selectedClients, person]);
    setSearching(false);
  };
  const begin = useEffectEvent(() => dispatch(clearClients()));
  useEffect(() => {
    begin();
    return () => {
      Keyboard.dismiss();
      begin();
    };
  }, []);

  /** The newest chips, and the text behind them. */
  const showEnd = () => chips.current?.scrollToEnd({ animated: false });
  const isOpen = !isFixed && isSearching;
  const tellCover = useEffectEvent((isCovering: boolean) => onCover?.(isCovering));
  useEffect(() => {
    if (!isOpen) return;
    tellCover(true);
    return () => tellCover(false);
  }, [isOpen]);
  return (
    <View style={[styles.panel, isOpen && styles.open]}>
      <ScrollView
        ref={chips}
        scrollEnabled={!isFixed}
        keyboardShouldPersistTaps="always"
        onContentSizeChange={showEnd}
        onLayout={showEnd}
        style={[styles.chips, text !== '' && styles.line]}
      >
        <ChipsInput
          ref={field}
          collapsible
          data={selectedClients.map(({ id, firstName, lastName, profileIconUrl }) => ({
            id,
            text: `${firstName} ${lastName}`,
            profileIconUrl,
          }))}
          inputIcon={selectedClients.length === 0 ? chipsImages.search : null}
          isFixed={isFixed}
          onRemove={(id) => onChange(selectedClients.filter((person) => person.id !== id))}
          onChange={search}
          onFocusInput={() => setSearching(true)}
          onBlur={leave}
        />
      </ScrollView>
      {isOpen && (
        <View {...KEEPS_FOCUS} style={styles.results}>
          <RecipientResults
            text={text}
            without={selectedClients}
            onChoose={add}
            onLeave={() => {
              leave();
              Keyboard.dismiss();
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { minHeight: CHIPS_INPUT_DEFAULT_HEIGHT, backgroundColor: colors.white },
  open: { flex: 1 },
  chips: { flexGrow: 0, flexShrink: 0, maxHeight: 200 },
  /** While the user types, the line with the text is enough. */
  line: { maxHeight: 50 },
  results: { flex: 1 },
});
