import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem, type StackAnimationTypes } from 'react-native-screens';
import { useAppSelector } from '@/ui/store';
import type { Route, StackProps, TransitionType } from './model';
import { Screen } from './Screen';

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
  isPushed: boolean;
  onClosed: StackProps['onClosed'];
  onTransitionEnd: StackProps['onTransitionEnd'];
}

function Card({ route, canSwipe, isPushed, onClosed, onTransitionEnd }: CardProps) {
  const transition = route.params?.transition?.type ?? 'slideHorizontal';
  // A card that takes another's place is there at once; only a main screen fades in over the splash. It leaves as usual.
  const [isInstant, setInstant] = useState(!isPushed && transition !== 'fadeWithAnimationFix');
  return (
    <ScreenStackItem
      screenId={route.key}
      style={StyleSheet.absoluteFill}
      headerConfig={{ hidden: true }}
      stackAnimation={isInstant ? 'none' : ANIMATIONS[transition]}
      replaceAnimation="push"
      gestureEnabled={canSwipe}
      // Sliders and rows follow a finger to the right as well: only the edge of the page leads back.
      fullScreenSwipeEnabled={false}
      nativeBackButtonDismissalEnabled={false}
      onAppear={() => {
        setInstant(false);
        onTransitionEnd();
      }}
      onDismissed={() => onClosed(route.key)}
    >
      <Screen route={route} />
    </ScreenStackItem>
  );
}

export function StackView({ nav, onClosed, onTransitionEnd }: StackProps) {
  // A form that is being saved has to stay: the service may still refuse.
  const isSaving = useAppSelector(({ saving }) => Object.values(saving).includes('sent'));
  return (
    <ScreenStack style={styles.stack}>
      {nav.routes.map((route) => (
        <Card
          key={route.key}
          route={route}
          isPushed={nav.isTransitioning}
          canSwipe={
            !isSaving &&
            // A form that did not slide in would be gone at the first move, and nobody asked about what is in it.
            route.params?.transition?.type !== 'none' &&
            (nav.gesturesEnabled?.[route.routeName] ?? true)
          }
          onClosed={onClosed}
          onTransitionEnd={onTransitionEnd}
        />
      ))}
    </ScreenStack>
  );
}

const styles = StyleSheet.create({ stack: { flex: 1 } });
