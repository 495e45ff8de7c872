import { createElement, useEffect, useState, type ComponentType } from 'react';
import { useAllSlices } from '../store';

/** Milliseconds before another try. */
const PATIENCE = 3000;

/**
 * A view whose code is loaded when it is first drawn. React's own lazy() can hold it back for 300 ms. It may read every
 * slice, also when somebody taps it open right after the start.
 */
export function lazyView<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;
  return function LazyView(props: Props) {
    const [content, setContent] = useState(() => loaded);
    const hasAllSlices = useAllSlices();
    useEffect(() => {
      // Nothing keeps the first picture waiting.
      if (content || !hasAllSlices) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const tryToLoad = () =>
        void load().then(
          (module) => {
            loaded = module.default;
            setContent(() => module.default);
          },
          // Only a browser fetches code, and the network may come back.
          () => {
            timer = setTimeout(tryToLoad, PATIENCE);
          },
        );
      tryToLoad();
      return () => clearTimeout(timer);
    }, [content, hasAllSlices]);
    return content && hasAllSlices ? createElement(content, props) : null;
  };
}
