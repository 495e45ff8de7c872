import { createElement, useEffect, useState, type ComponentType } from 'react';

/** Milliseconds before another try. */
const PATIENCE = 3000;

/** A view whose code is loaded when it is first drawn. React's own lazy() can hold it back for 300 ms. */
export function lazyView<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;
  return function LazyView(props: Props) {
    const [content, setContent] = useState(() => loaded);
    useEffect(() => {
      if (content) return;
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
    }, [content]);
    return content ? createElement(content, props) : null;
  };
}
