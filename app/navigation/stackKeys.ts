import type { Route } from './model';

/** Replacing can leave two routes with one key on the stack; React needs to tell them apart. */
export function withUniqueKeys(routes: Route[]): [key: string, route: Route][] {
  const seen = new Map<string, number>();
  return routes.map((route) => {
    const count = seen.get(route.key) ?? 0;
    seen.set(route.key, count + 1);
    return [count === 0 ? route.key : `${route.key}#${count}`, route];
  });
}
