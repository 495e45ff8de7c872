import type { RootState } from '@/root/types';

/** The name of the visible route. */
export const topRoute = ({ nav }: Pick<RootState, 'nav'>) => nav.routes[nav.index]?.routeName;
