import { createElement, useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import type { CommonParams, Route, RouteName } from './model';
import { useDrawnScreen } from './focusEvents';
import { MissingScreen } from './MissingScreen';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAllSlices, useAppSelector } from '@/ui/store';
import { findScreen, isFirstScreen } from './routes';

type Content = ComponentType<{ params: CommonParams; routeKey: string }>;
const loaded: Partial<Record<RouteName, Content>> = {};
const NO_PARAMS: CommonParams = {};

/** Loads a screen's code; to be called ahead of time where the next screen is known. */
export async function loadScreen(name: RouteName): Promise<Content | undefined> {
  return (loaded[name] ??= (await findScreen(name)?.())?.default as Content | undefined);
}

/** Shows a route's screen as soon as its code is there. React's lazy() can hold it back for 300 ms. */
export function Screen({ route }: { route: Route }) {
  const [found, setContent] = useState(() => loaded[route.routeName]);
  const hasAllSlices = useAllSlices();
  const content = hasAllSlices || isFirstScreen(route.routeName) ? found : undefined;
  const [isMissing, setMissing] = useState(false);
  const load = () =>
    void loadScreen(route.routeName).then(
      (screen) => {
        setMissing(false);
        setContent(() => screen);
      },
      () => setMissing(true),
    );
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), [route.routeName]);
  useDrawnScreen(route.key, content !== undefined);
  const isCovered = useAppSelector(({ nav }) => nav.routes[nav.index]?.key !== route.key);
  return (
    <ScreenContext value={{ key: route.key, clientID: route.params?.clientID, isCovered }}>
      {content && createElement(content, { params: route.params ?? NO_PARAMS, routeKey: route.key })}
      {!content && isMissing && <MissingScreen onRetry={load} />}
      {/* Also when it comes back: a second tap on "Cancel" of a form is not meant for the "Back" below it. */}
      <DoubleTapGuard key={`${isCovered}`} />
    </ScreenContext>
  );
}
