import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CommentButton } from '@/feature/comments/CommentButton';
import { navbarImages } from '@/navigation/bar/barImages';
import { HIT_SLOP, NavbarItem, PrimaryText } from '@/navigation/bar/items';
import { useFocusEvents } from '@/navigation/focusEvents';
import type { RouteName } from '@/navigation/model';
import { CoverableView } from '@/platform/covering';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { navbar } from '@/ui/texts/dialogs';

interface Props {
  openMenu: () => void;
  showEdit: boolean;
  onEdit: () => void;
  openGraph?: (() => void) | undefined;
  isNavigatedFromGraph?: boolean;
  /** Whether the screen that gives way to this one was its form. */
  isLeavingEdit?: (route: RouteName) => boolean;
  /** The form is no screen of its own: it stood in this one's place until now. */
  isAfterForm?: boolean;
  openComment?: () => void;
  hideCommentButton?: boolean;
  numberOfComments?: number;
}

const DURATION = 300;
/** The screen has come to rest by then. */
const PAUSE = 400;
const TINY = 0.01;

/** The right side of the bar of a day's item. Its icons turn into "Save" before the form opens, and back afterwards. */
export function AnimatedEditNavbar({
  openMenu,
  showEdit,
  onEdit,
  openGraph,
  isNavigatedFromGraph = false,
  isLeavingEdit = () => false,
  isAfterForm = false,
  openComment = () => {},
  hideCommentButton = false,
  numberOfComments = 0,
}: Props) {
  /** From the icons, 0, to "Save", 1. */
  const edit = useAnimatedValue(isAfterForm ? 1 : 0);
  /** The screen that took the place of this one. */
  const above = useRef<RouteName>(undefined);
  /** The icons come back. */
  const returning = useRef<Animated.CompositeAnimation>(undefined);
  useFocusEvents(({ type, stackState: { routes, index } }) => {
    if (type === 'willBlur') {
      above.current = routes[index]?.routeName;
      // Ends what moves: who has left meanwhile does not want the form any more.
      edit.setValue(0);
    } else if (type === 'willFocus' && above.current && isLeavingEdit(above.current)) {
      edit.setValue(1);
      returning.current = Animated.sequence([Animated.delay(PAUSE), timing(edit, 0, DURATION)]);
    } else if (type === 'didFocus') returning.current?.start();
  });
  useEffect(() => {
    if (!isAfterForm) return;
    returning.current = timing(edit, 0, DURATION);
    returning.current.start();
  }, [edit, isAfterForm]);

  const startEdit = () => {
    returning.current?.stop();
    timing(edit, 1, DURATION).start(({ finished }) => {
      if (!finished) return;
      onEdit();
      edit.setValue(0);
    });
  };
  const toScale = (outputRange: number[]) => ({
    transform: [{ scale: edit.interpolate({ inputRange: [0, 1], outputRange }) }],
  });
  return (
    <View style={styles.group}>
      <Animated.View style={[styles.icons, toScale([1, TINY])]}>
        {showEdit && !isNavigatedFromGraph && openGraph && (
          <NavbarItem icon={navbarImages.graph} label="Graph" onPress={openGraph} />
        )}
        {showEdit && <NavbarItem icon={navbarImages.edit} label="Edit" onPress={startEdit} />}
        {showEdit && !hideCommentButton && <CommentButton count={numberOfComments} onPress={openComment} />}
        <NavbarItem icon={navbarImages.more} label="More" onPress={openMenu} />
      </Animated.View>
      <CoverableView isCovered style={styles.place}>
        <Animated.View style={[toScale([TINY, 1]), { opacity: edit }]}>
          <PrimaryText text={navbar.save} />
        </Animated.View>
      </CoverableView>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { margin: -HIT_SLOP },
  icons: { flexDirection: 'row', alignItems: 'center', gap: 2 * HIT_SLOP, padding: HIT_SLOP },
  place: {
    position: 'absolute',
    top: 0,
    right: HIT_SLOP,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
