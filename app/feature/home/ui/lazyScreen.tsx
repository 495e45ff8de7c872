import { createElement, useEffect, useState, type ComponentType } from 'react';

/** A screen whose code is loaded when it is first drawn. React's own lazy() can hold it back for 300 ms. */
export function lazyScreen(load: () => Promise<{ default: ComponentType }>): ComponentType {
  let loaded: ComponentType | undefined;
  return function LazyScreen() {
    const [content, setContent] = useState(() => loaded);
    useEffect(() => {
      if (content) return;
      void load().then((module) => {
        loaded = module.default;
        setContent(() => module.default);
      });
    }, [content]);
    return content ? createElement(content) : null;
  };
}
