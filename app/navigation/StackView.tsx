import { StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem, type StackAnimationTypes } from 'react-native-screens';
import type { Route, StackProps, TransitionType } from './model';
import { Screen } from './Screen';
import { withUniqueKeys } from './stackKeys';

const ANIMATIONS: Record<TransitionType, StackAnimationTypes> = {
  slideHorizontal: 'slide_from_right',
  slideHorizontalOneWay: 'slide_from_right',
  slideVertical: 'slide_from_bottom',
  fade: 'fade',
  fadeWithAnimationFix: 'fade',
  none: 'none',
};

interface CardProps {
  route: Route;
  canSwipe: boolean;
  onClosed: StackProps['onClosed'];
  onTransitionEnd: StackProps['onTransitionEnd'];
}

const Card = ({ route, canSwipe, onClosed, onTransitionEnd }: CardProps) => (
  <ScreenStackItem
    screenId={route.key}
    style={StyleSheet.absoluteFill}
    headerConfig={{ hidden: true }}
    stackAnimation={ANIMATIONS[route.params?.transition?.type ?? 'slideHorizontal']}
    gestureEnabled={canSwipe}
    nativeBackButtonDismissalEnabled={false}
    onAppear={onTransitionEnd}
    onDismissed={() => onClosed(route.key)}
  >
    <Screen route={route} />
  </ScreenStackItem>
);

export const StackView = ({ nav, onClosed, onTransitionEnd }: StackProps) => (
  <ScreenStack style={styles.stack}>
    {withUniqueKeys(nav.routes).map(([key, route]) => (
      <Card
        key={key}
        route={route}
        canSwipe={nav.gesturesEnabled?.[route.routeName] ?? true}
        onClosed={onClosed}
        onTransitionEnd={onTransitionEnd}
      />
    ))}
  </ScreenStack>
);

const styles = StyleSheet.create({ stack: { flex: 1 } });
