import { useContext, useEffect, useId, useSyncExternalStore, type ReactNode } from 'react';
import { ScreenContext, type ScreenPlace } from '../screenContext';
import { ScreenCover } from './ScreenCover';

interface PortalLayer {
  id: string;
  content: ReactNode;
  screen: ScreenPlace;
}
let layers: readonly PortalLayer[] = [];
const listeners = new Set<() => void>();

function setLayers(next: typeof layers): void {
  layers = next;
  listeners.forEach((listener) => listener());
}

/** Draws its children above all screens, the newest on top, while the screen that it stands in is the one that shows. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  const screen = useContext(ScreenContext);
  useEffect(() => {
    const isOpen = layers.some((layer) => layer.id === id);
    const layer = { id, content: children, screen: { ...screen, isSheet: true as const } };
    setLayers(isOpen ? layers.map((old) => (old.id === id ? layer : old)) : [...layers, layer]);
  }, [id, children, screen]);
  useEffect(() => () => setLayers(layers.filter((layer) => layer.id !== id)), [id]);
  return null;
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Where portals are drawn; stands once at the root, after the screens. */
export function PortalHost() {
  const shown = useSyncExternalStore(subscribe, () => layers);
  return shown.map(({ id, content, screen }) => (
    <ScreenContext key={id} value={screen}>
      <ScreenCover>{content}</ScreenCover>
    </ScreenContext>
  ));
}
