import { useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Image,
  Keyboard,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { CloseArea } from '@/ui/components/overlay/CloseArea';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { ScrollView } from '@/ui/components/scrolling';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import { FoldingSection } from './FoldingSection';
import { APPBAR_HEIGHT } from './measures';

export interface DropDownRow {
  /** Unlike that of all other rows of the menu. */
  text: string;
  icon?: ImageSourcePropType | undefined;
}
export interface DropDownSection<Row extends DropDownRow> {
  title?: string | undefined;
  data: readonly Row[];
}

export interface DropDownProps<Row extends DropDownRow> {
  data: readonly DropDownSection<Row>[];
  /** Gets the row as it stands in `data`. */
  onPress?: (row: Row) => void;
  onOpen?: () => void;
  /** However the menu was closed. */
  onClose?: () => void;
  /** The menu stands in the middle of the window, else under the right edge of what opens it. */
  alignCenter?: boolean;
  /** The sections show only their titles until these are touched. */
  isFolding?: boolean;
}

interface Props<Row extends DropDownRow> extends DropDownProps<Row> {
  /** What assistive tools read out. */
  label: string;
  /** Opens the menu when it is touched. */
  children: ReactNode;
}

const PANEL_WIDTH = 200;
const SLOP = { left: 8, right: 8 };
/** How far above its place the panel begins. */
const SLIDE = 500;

/** From the right edge of the window. A panel that would leave the window at the left stands in the middle. */
export function panelRight(windowWidth: number, trigger: { x: number; width: number }, panelWidth = PANEL_WIDTH) {
  const triggerRight = trigger.x + trigger.width;
  return triggerRight < panelWidth ? (windowWidth - panelWidth) / 2 : windowWidth - triggerRight;
}

/** A menu that slides out from under the bar. */
export function HeaderDropDownMenu<Row extends DropDownRow>({
  data,
  onPress,
  onOpen,
  onClose,
  alignCenter = false,
  isFolding = false,
  label,
  children,
}: Props<Row>) {
  const trigger = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  /** Until it has slid away. */
  const [isMounted, setMounted] = useState(false);
  const [right, setRight] = useState(0);
  const { width, height } = useWindowDimensions();
  const top = APPBAR_HEIGHT + useSafeAreaInsets().top;
  const shown = useAnimatedValue(0);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
    setMounted(true);
    timing(shown, 1, 200, Easing.out(Easing.cubic)).start();
    // Answers before the panel has come out from under the bar.
    trigger.current?.measureInWindow((x, _y, triggerWidth) => setRight(panelRight(width, { x, width: triggerWidth })));
    onOpen?.();
  };
  const close = () => {
    if (!isOpen) return;
    setOpen(false);
    timing(shown, 0, 200, Easing.in(Easing.cubic)).start(({ finished }) => finished && setMounted(false));
    onClose?.();
  };
  const choose = (row: Row) => {
    if (!isOpen) return;
    close();
    onPress?.(row);
  };
  useBackButton(close, isOpen);

  const opacity = shown.interpolate({ inputRange: [0, 1], outputRange: [0, 0.5] });
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-SLIDE, 0] });
  return (
    <>
      <Touchable
        ref={trigger}
        accessibilityLabel={label}
        aria-expanded={isOpen}
        hitSlop={SLOP}
        onPress={open}
        style={styles.trigger}
      >
        <View aria-hidden style={styles.content}>
          {children}
        </View>
      </Touchable>
      {isMounted && (
        <Portal>
          <Layer aria-label={label} style={StyleSheet.absoluteFill}>
            <CloseArea label="Close menu" onPress={close} />
            <View style={[styles.stage, { top }]}>
              <Animated.View style={[styles.dim, { opacity }]} />
              <Animated.View
                style={[
                  styles.panel,
                  alignCenter ? styles.centred : { right, width: PANEL_WIDTH },
                  isFolding && styles.wide,
                  { maxHeight: height - top - 44, transform: [{ translateY }] },
                ]}
              >
                <ScrollView>
                  {data.map((section, index) =>
                    isFolding ? (
                      <View key={index}>
                        {index > 0 && <ListDivider offset={16} />}
                        <FoldingSection {...section} onPress={choose} />
                      </View>
                    ) : (
                      <Section key={index} {...section} isFirst={index === 0} onPress={choose} />
                    ),
                  )}
                </ScrollView>
              </Animated.View>
            </View>
          </Layer>
        </Portal>
      )}
    </>
  );
}

interface SectionProps<Row extends DropDownRow> extends DropDownSection<Row> {
  isFirst: boolean;
  onPress: (row: Row) => void;
}

const Section = <Row extends DropDownRow>({ title, data, isFirst, onPress }: SectionProps<Row>) => (
  <>
    {!isFirst && <ListDivider color={colors.sectionSeparatorColor} />}
    {title ? (
      <ListItem>
        <Label fontWeight="bold" style={styles.sectionTitle}>
          {title}
        </Label>
      </ListItem>
    ) : null}
    {data.map((row, index) => (
      <View key={row.text}>
        {index > 0 && <ListDivider offset={data[index - 1]?.icon === undefined ? 16 : 56} />}
        <HeaderDropDownItem text={row.text} icon={row.icon} onPress={() => onPress(row)} />
      </View>
    ))}
  </>
);

const HeaderDropDownItem = ({ text, icon, onPress }: DropDownRow & { onPress: () => void }) => (
  <ListTouchable accessibilityLabel={text} onPress={onPress}>
    <ListItem>
      <View style={styles.row}>
        {icon !== undefined && (
          <Image source={icon} tintColor={colors.gray2} resizeMode="contain" style={styles.icon} />
        )}
        <ListTitle>{text}</ListTitle>
      </View>
    </ListItem>
  </ListTouchable>
);

const styles = StyleSheet.create({
  trigger: { minHeight: FINGER, justifyContent: 'center' },
  content: { pointerEvents: 'none' },
  stage: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden', pointerEvents: 'box-none' },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.black, pointerEvents: 'none' },
  panel: {
    position: 'absolute',
    top: 0,
    backgroundColor: colors.white,
    boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)',
    elevation: 6,
  },
  centred: { alignSelf: 'center', minWidth: PANEL_WIDTH },
  wide: { width: '70%' },
  sectionTitle: { fontSize: 14, color: colors.dark },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 24, height: 24 },
});
