import type { RootState } from '@/root/types';

/** Whatever the open screens are about: the ids in their params, as texts. */
export const openIds = ({ nav }: Pick<RootState, 'nav'>) =>
  new Set(nav.routes.flatMap(({ params }) => Object.values(params ?? {}).map(String)));

/** The name of the visible route. */
export const topRoute = ({ nav }: Pick<RootState, 'nav'>) => nav.routes[nav.index]?.routeName;
