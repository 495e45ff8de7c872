import { useEffectEvent, useLayoutEffect, useRef, useState, type CSSProperties } from 'react';
import { takeFocus } from '@/platform/covering';
import type { Route, StackProps, TransitionType } from './model';
import { Screen } from './Screen';

const OUTSIDE: Record<TransitionType, Keyframe> = {
  slideHorizontal: { transform: 'translateX(100%)' },
  slideHorizontalOneWay: { transform: 'translateX(100%)' },
  slideVertical: { transform: 'translateY(100%)' },
  fade: { opacity: 0 },
  fadeWithAnimationFix: { opacity: 0 },
  none: {},
};
const AT_REST: Keyframe = { transform: 'none', opacity: 1 };
const CURVES = { in: 'cubic-bezier(0.2, 0, 0, 1)', out: 'cubic-bezier(0.4, 0, 1, 1)' };
const DURATION = 300;

/** The card that is on its way in or out. */
interface Move {
  route: Route;
  direction: 'in' | 'out';
  /** Stays below a card that takes its place, until that has come. */
  replaced?: Route;
}

/**
 * A longer stack pushes its new top card in, a shorter one lets the old top card out, and a main screen fades in over
 * the splash whose place it takes. All else changes at once.
 */
function moveBetween(before: Route[], now: Route[]): Move | null {
  const [oldTop, newTop] = [before.at(-1), now.at(-1)];
  if (!oldTop || !newTop) return null;
  const isIn = (routes: Route[], { key }: Route) => routes.some((route) => route.key === key);
  if (now.length > before.length && isIn(now, oldTop)) return { route: newTop, direction: 'in' };
  if (now.length < before.length && isIn(before, newTop) && !isIn(now, oldTop)) {
    return { route: oldTop, direction: 'out' };
  }
  const isReplaced = now.length === before.length && oldTop.key !== newTop.key;
  if (isReplaced && newTop.params?.transition?.type === 'fadeWithAnimationFix') {
    return { route: newTop, direction: 'in', replaced: oldTop };
  }
  return null;
}

interface CardProps {
  route: Route;
  isReachable: boolean;
  isHidden: boolean;
  direction: Move['direction'] | undefined;
  onMoved: () => void;
}

function Card({ route, isReachable, isHidden, direction, onMoved }: CardProps) {
  const box = useRef<HTMLDivElement>(null);
  const transition = route.params?.transition?.type ?? 'slideHorizontal';
  const onFinish = useEffectEvent(onMoved);
  useLayoutEffect(() => {
    if (!direction || !box.current) return;
    const frames = direction === 'in' ? [OUTSIDE[transition], AT_REST] : [AT_REST, OUTSIDE[transition]];
    const wantsLessMotion = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const duration = transition === 'none' || wantsLessMotion ? 0 : DURATION;
    const animation = box.current.animate(frames, { duration, easing: CURVES[direction], fill: 'forwards' });
    animation.onfinish = () => {
      // A finished slide must not leave a transform behind: it would hold fixed layers inside the card.
      if (direction === 'in') animation.cancel();
      onFinish();
    };
    return () => animation.cancel();
  }, [direction, transition]);
  const onOpen = useEffectEvent(() => {
    if (isReachable && box.current) takeFocus(box.current);
  });
  // Keys begin on the new page. The one below remembers where they were.
  useLayoutEffect(() => onOpen(), []);
  return (
    <div ref={box} role="main" tabIndex={-1} inert={!isReachable} style={isHidden ? HIDDEN : SHOWN}>
      <Screen route={route} />
    </div>
  );
}

function withLeavingCard(routes: Route[], move: Move | null): Route[] {
  if (move?.direction === 'out') return [...routes, move.route];
  return move?.replaced ? [...routes.slice(0, -1), move.replaced, ...routes.slice(-1)] : routes;
}

/** Lower cards stay mounted and keep their scroll position, but are hidden and cannot be reached. */
export function StackView({ nav, onTransitionEnd }: StackProps) {
  const { routes } = nav;
  const [{ shown, move }, setView] = useState<{ shown: Route[]; move: Move | null }>({ shown: routes, move: null });
  if (shown !== routes) {
    const nextMove = moveBetween(shown, routes);
    // New params of a moving card do not stop it.
    const isSameStack = shown.length === routes.length && shown.at(-1)?.key === routes.at(-1)?.key;
    setView({ shown: routes, move: isSameStack ? move : nextMove });
  }
  const isMoving = move !== null;
  const onStill = useEffectEvent(onTransitionEnd);
  useLayoutEffect(() => {
    if (!isMoving && nav.isTransitioning) onStill();
  }, [isMoving, nav.isTransitioning]);
  const onMoved = () => setView((view) => ({ ...view, move: null }));
  const cards = withLeavingCard(routes, move);
  const lowestVisible = cards.length - (move ? 2 : 1);
  return cards.map((route, position) => (
    <Card
      key={route.key}
      route={route}
      // A double tap on "Back" must not go back twice.
      isReachable={route === routes.at(-1) && move?.direction !== 'out'}
      isHidden={position < lowestVisible}
      direction={move?.route.key === route.key ? move.direction : undefined}
      onMoved={onMoved}
    />
  ));
}

const SHOWN: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  background: 'white',
  // Unlike 'hidden' it lets nothing scroll the card, not even the focus.
  overflow: 'clip',
  outline: 'none',
};
const HIDDEN: CSSProperties = { ...SHOWN, visibility: 'hidden', contentVisibility: 'hidden' };
