import { isValidElement, useState, type ReactElement, type ReactNode } from 'react';
import {
  Image,
  StatusBar,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@/platform/os';
import { Label } from '@/ui/components/Label';
import { CachedImage } from '@/ui/media/CachedImage';
import { colors } from '@/ui/theme/colors';
import type { Theme } from '@/ui/theme/model';
import { useTheme } from '@/ui/theme/theme';
import { DisabledBarContext, NavbarContainer } from './items';
import { APPBAR_HEIGHT, getAppBarHeight, TITLE_OFFSET_LEFT, TITLE_OFFSET_RIGHT } from './measures';

type Inset = 'always' | 'never';

interface HeaderProps {
  headerTitle?: string | ReactElement;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  headerTintColor?: string;
  headerTitleStyle?: StyleProp<TextStyle>;
  /** The layout of the bar stays its own. */
  headerStyle?: ViewStyle;
  headerTransparent?: boolean;
  headerForceInset?: { top?: Inset; bottom?: Inset };
  statusBarColor?: string;
  isLandscape?: boolean;
  hide?: boolean;
  hideCenter?: boolean;
  /** Takes the touches from the items. */
  disabled?: boolean;
  /** The logo of the business may take the place of the title. */
  headerTitleReplaceable?: boolean;
}

const withoutLayout = ({
  alignItems: _a,
  justifyContent: _j,
  flex: _f,
  flexDirection: _d,
  flexGrow: _g,
  flexShrink: _s,
  flexBasis: _b,
  flexWrap: _w,
  ...style
}: ViewStyle) => style;

/** Between the items and both the bar's edge and a long title. */
const MARGIN = 12;

/** How much room the items of one side need. Mostly the usual room will do, and nothing is drawn again. */
function useSideWidth(usual: number) {
  const [width, setWidth] = useState(usual);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setWidth(Math.max(layout.width + 2 * MARGIN, usual));
  return [width, onLayout] as const;
}

/** The bar at the top of a screen. Every screen draws its own. */
export function Header({
  headerLeft,
  headerRight,
  headerStyle = {},
  headerTransparent = false,
  headerForceInset: { top = 'always', bottom = 'never' } = {},
  isLandscape = false,
  hide = false,
  hideCenter = false,
  disabled = false,
  statusBarColor,
  ...title
}: HeaderProps) {
  const { type, appBar } = useTheme();
  const insets = useSafeAreaInsets();
  const [leftWidth, onLeftLayout] = useSideWidth(TITLE_OFFSET_LEFT);
  const [rightWidth, onRightLayout] = useSideWidth(TITLE_OFFSET_RIGHT);
  if (hide) return null;
  const { backgroundColor } = appBar;
  return (
    <View
      style={[
        styles.bar,
        !headerTransparent && styles.opaque,
        withoutLayout(headerStyle),
        !headerTransparent && { backgroundColor },
        { paddingTop: top === 'always' ? insets.top : 0, paddingBottom: bottom === 'always' ? insets.bottom : 0 },
      ]}
    >
      <StatusBar barStyle={type} backgroundColor={statusBarColor ?? backgroundColor} />
      <DisabledBarContext value={disabled}>
        <View style={{ height: getAppBarHeight(isLandscape) }}>
          {!hideCenter && (
            <View style={[styles.title, { left: leftWidth, right: rightWidth }]}>
              <View style={[styles.balance, { flexBasis: Math.max(rightWidth - leftWidth, 0) }]} />
              <View style={styles.titleContent}>
                <Title {...title} />
              </View>
              <View style={[styles.balance, { flexBasis: Math.max(leftWidth - rightWidth, 0) }]} />
            </View>
          )}
          <View onLayout={onLeftLayout} style={[styles.side, styles.left]}>
            {headerLeft}
          </View>
          <View onLayout={onRightLayout} style={[styles.side, styles.right]}>
            {headerRight}
          </View>
        </View>
      </DisabledBarContext>
    </View>
  );
}

/** A published business that has no picture for its bars shows its general logo there. */
function findLogo({ appBar: { logo }, groupLogoUri }: Theme): ImageSourcePropType | undefined {
  if (!logo || typeof logo !== 'object' || Array.isArray(logo) || logo.uri) return logo;
  return groupLogoUri ? { uri: groupLogoUri } : undefined;
}

type TitleProps = Pick<HeaderProps, 'headerTitle' | 'headerTintColor' | 'headerTitleStyle' | 'headerTitleReplaceable'>;

function Title({
  headerTitle = '',
  headerTintColor = colors.gray2,
  headerTitleStyle,
  headerTitleReplaceable = true,
}: TitleProps) {
  const theme = useTheme();
  const { appBar } = theme;
  const logo = findLogo(theme);
  if (headerTitleReplaceable && logo) {
    const look = { resizeMode: 'contain', style: styles.logo, accessibilityLabel: theme.groupName || 'Logo' } as const;
    // The address of a business's own picture holds only for some time; the phone keeps the picture.
    return theme.topBarLogoUrl ? (
      <CachedImage {...look} source={{ uri: theme.topBarLogoUrl }} activityIndicatorColor={colors.transparent} />
    ) : (
      <Image {...look} source={logo} />
    );
  }
  if (isValidElement(headerTitle)) return headerTitle;
  if (headerTitle === '') return null;
  return (
    <Label
      role="heading"
      numberOfLines={1}
      style={[styles.titleText, headerTitleStyle, { color: appBar.title.color || headerTintColor }]}
    >
      {headerTitle}
    </Label>
  );
}

/** Puts what stands at the sides into rows. */
export const buildHeaderProps = ({ headerLeft, headerRight, ...rest }: HeaderProps): HeaderProps => ({
  ...rest,
  headerLeft: <NavbarContainer>{headerLeft}</NavbarContainer>,
  headerRight: <NavbarContainer>{headerRight}</NavbarContainer>,
});

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch' },
  opaque: {
    backgroundColor: os === 'ios' ? colors.headerBackgroundIos : colors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.headerBorderBottom,
  },
  title: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  titleContent: { flexShrink: 1, alignItems: 'center' },
  /** Keeps the title in the middle of the bar, and gives way to a long one. */
  balance: { flexShrink: 1e6 },
  titleText: { fontSize: 17, fontWeight: 'bold' },
  logo: { width: 200, height: APPBAR_HEIGHT },
  side: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center' },
  left: { left: MARGIN },
  right: { right: MARGIN },
});
