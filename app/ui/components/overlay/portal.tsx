import { Fragment, useEffect, useId, useSyncExternalStore, type ReactNode } from 'react';

let layers: readonly { id: string; content: ReactNode }[] = [];
const listeners = new Set<() => void>();

function setLayers(next: typeof layers): void {
  layers = next;
  listeners.forEach((listener) => listener());
}

/** Draws its children above all screens, the newest on top. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  useEffect(() => {
    const isOpen = layers.some((layer) => layer.id === id);
    const layer = { id, content: children };
    setLayers(isOpen ? layers.map((old) => (old.id === id ? layer : old)) : [...layers, layer]);
  }, [id, children]);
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
  return shown.map(({ id, content }) => <Fragment key={id}>{content}</Fragment>);
}
