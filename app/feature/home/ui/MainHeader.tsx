import { useEffect, useEffectEvent, type ReactElement } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Header } from '@/navigation/bar/Header';
import { HIDE_SWITCH_MENU, navbarEvents } from '@/navigation/bar/navbarEvents';
import { LeftNavbarItems, RightNavbarItems } from '@/navigation/bar/NavbarItems';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { MainBarTheme } from '@/feature/branding/ui/ThemeProvider';

/** A plain title of a tab. */
export function MainHeaderTitle({ title }: { title: string }) {
  const color = useTheme().appBar.title.color || colors.gray2;
  return (
    <View style={styles.title}>
      <Label role="heading" numberOfLines={1} fontWeight="bold" style={[styles.titleText, { color }]}>
        {title}
      </Label>
    </View>
  );
}

interface Props {
  /** An element takes the whole place. */
  title: string | ReactElement;
  /** The business's logo may take the place of the title. */
  isReplaceable: boolean;
}

/** The bar of a main screen. It gives way while a trainer switches between accounts. */
export function MainHeader({ title, isReplaceable }: Props) {
  /** From 0, hidden, to 1. */
  const reveal = useAnimatedValue(0);
  const show = useEffectEvent(() => timing(reveal, 1, 300, Easing.out(Easing.ease)).start());
  useEffect(() => {
    show();
    return navbarEvents.on(HIDE_SWITCH_MENU, show);
  }, []);
  const openSwitchMenu = () => {
    reveal.setValue(0);
    navbarEvents.showSwitchIntoMenu();
  };
  const translateX = reveal.interpolate({ inputRange: [0, 1], outputRange: [-40, 0] });
  return (
    <MainBarTheme>
      <Header
        headerTitleReplaceable={isReplaceable}
        headerTitle={
          typeof title === 'string' ? (
            <Animated.View style={{ opacity: reveal }}>
              <MainHeaderTitle title={title} />
            </Animated.View>
          ) : (
            title
          )
        }
        headerLeft={
          <Animated.View style={{ alignSelf: 'stretch', transform: [{ translateX }] }}>
            <LeftNavbarItems onPress={openSwitchMenu} />
          </Animated.View>
        }
        headerRight={<RightNavbarItems />}
      />
    </MainBarTheme>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 12, alignItems: 'center' },
  titleText: { fontSize: 18 },
});
