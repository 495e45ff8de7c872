import { createElement, useEffect, useState, type ComponentType } from 'react';

/** A view whose code is loaded when it is first drawn. React's own lazy() can hold it back for 300 ms. */
export function lazyView<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;
  return function LazyView(props: Props) {
    const [content, setContent] = useState(() => loaded);
    useEffect(() => {
      if (content) return;
      void load().then((module) => {
        loaded = module.default;
        setContent(() => module.default);
      });
    }, [content]);
    return content ? createElement(content, props) : null;
  };
}
