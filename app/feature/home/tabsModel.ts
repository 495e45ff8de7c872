import type { ComponentType, ReactElement } from 'react';
import type { Action } from '@/base/effects/epic';
import type { TabState } from '@/navigation/tabs/reducer';
import type { RootState } from '@/root/types';

export interface MainTab {
  screen: ComponentType;
  /** Below the icon; the tab's name when absent. */
  label?: string;
  /** In the bar, where it keeps its place even when the business has a logo. When absent, the tab's name or the logo. */
  title?: string | ReactElement;
  /** Sent when the tab is pressed. The tab itself never opens. */
  action?: Action;
}
/** In the order of the bar. The first one opens where no other was saved. */
export type MainTabs = Record<string, MainTab>;

/** What the bar shows of the saved tabs: those that there are now, and the saved one open if it is still among them. */
export function findTabs(tabs: MainTabs, saved: TabState | undefined) {
  const names = Object.keys(tabs);
  const savedName = saved?.routes?.[saved.index]?.routeName ?? '';
  return { names, index: Math.max(names.indexOf(savedName), 0) };
}

export const toTabState = (names: string[], index: number): TabState => ({
  index,
  routes: names.map((name) => ({ key: name, routeName: name })),
});

export const listsTabs = (saved: TabState | undefined, names: string[]) =>
  saved?.routes?.length === names.length && names.every((name, i) => saved.routes?.[i]?.routeName === name);

export function withoutTab<Tabs extends MainTabs>(tabs: Tabs, name: keyof Tabs & string): MainTabs {
  const { [name]: _left, ...rest } = tabs;
  return rest;
}

/** Of a client. The only thread, the one with the trainer, opens from the trainer's picture. */
export const hasMessagesTab = ({ messenger }: Pick<RootState, 'messenger'>) => messenger.messengerThreads.length > 1;
