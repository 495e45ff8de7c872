import { useContext, useEffect, useId, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import type { View, ViewProps } from 'react-native';
import { CoverableView, takeFocus } from '@/platform/covering';
import { DoubleTapGuard } from '../DoubleTapGuard';
import { ScreenContext } from '../screenContext';

interface OpenLayer {
  id: string;
  /** It is out of sight with its screen, and keeps its place among those that come back with it. */
  isCovered: boolean;
}
/** The newest last. */
let openLayers: readonly OpenLayer[] = [];
const listeners = new Set<() => void>();

function setLayers(next: typeof openLayers): void {
  openLayers = next;
  listeners.forEach((listener) => listener());
}
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
const useTopLayer = () => useSyncExternalStore(subscribe, () => openLayers.findLast(({ isCovered }) => !isCovered)?.id);

/** Also those that are out of sight. */
export const hasOpenLayers = () => openLayers.length > 0;

/** What lies below all layers: out of reach for keys and assistive tools while one is open. */
export const Ground = (view: ViewProps) => <CoverableView {...view} isCovered={useTopLayer() !== undefined} />;

/** Stands once: a second tap on what opens or closes a layer is not meant for what has come. */
export const LayerGuard = () => <DoubleTapGuard key={useTopLayer() ?? 'ground'} />;

interface Props extends ViewProps {
  /** What assistive tools call it. */
  'aria-label': string;
  /** False for a view that is a part of the ground at the moment. */
  isOpen?: boolean;
}

/** Whatever covers the app until the user has left it: sheets, dialogs, menus, pages above the screens. */
export function Layer({ isOpen = true, role = 'dialog', ...view }: Props) {
  const id = useId();
  const { isCovered } = useContext(ScreenContext);
  const box = useRef<View>(null);
  const top = useTopLayer();
  const isOnTop = top === id;
  useLayoutEffect(() => {
    if (!isOpen) return;
    setLayers([...openLayers, { id, isCovered: false }]);
    return () => setLayers(openLayers.filter((layer) => layer.id !== id));
  }, [id, isOpen]);
  useLayoutEffect(() => {
    setLayers(openLayers.map((layer) => (layer.id === id ? { id, isCovered } : layer)));
  }, [id, isOpen, isCovered]);
  useEffect(() => {
    if (isOnTop && box.current) takeFocus(box.current);
  }, [isOnTop]);
  const modal = isOpen ? { role, 'aria-modal': isOnTop, tabIndex: -1 as const } : {};
  return <CoverableView {...view} {...modal} ref={box} isCovered={top !== undefined && !isOnTop} />;
}
