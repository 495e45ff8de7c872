import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { generateID } from '@/core/id';
import type { Route } from '@/navigation/model';
import type { RootState } from '@/root/types';
import { GuideBubble } from '@/ui/components/guide/GuideBubble';
import { Popover } from '@/ui/components/guide/Popover';
import { tabOf } from '@/ui/components/overlay/ScreenCover';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { guideUpdateComplete } from '../actions';
import { observe, SHOW_GUIDE } from '../guideEvents';
import { getGuide, type GuideRule } from '../model';
import { isShowGuide } from '../selectors';

/** A bubble points at something on one tab of a screen, which is known by when it was opened. */
type ShownRule = GuideRule & { key: string; place: string };
const placeOf = (state: RootState, route: Route | undefined) => `${route?.opening} ${tabOf(state, route)}`;

/** Shows the guides that screens ask for, one bubble after the other. Stands once, above all screens. */
export function GuidePopover() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [queue, setQueue] = useState<ShownRule[]>([]);
  /** What was asked for in this run, by user and guide. */
  const requested = useRef(new Set<string>());
  useEffect(
    () =>
      observe(SHOW_GUIDE, ({ name, config, screen }) => {
        const state = store.getState();
        const route = state.nav.routes.find(({ key }) => key === screen);
        // It may have closed while the place was measured.
        if (!route) return;
        const request = `${User.signedInId(state)} ${name}`;
        if (requested.current.has(request)) return;
        if (!config?.wait) requested.current.add(request);
        const guide = getGuide(name, config);
        const last = guide.at(-1);
        if (!last || !isShowGuide(state)(name)) return;
        const complete = () => {
          last.onClose?.();
          dispatch(guideUpdateComplete(name));
        };
        Keyboard.dismiss();
        const place = placeOf(state, route);
        const steps = [...guide.slice(0, -1), { ...last, onClose: complete }];
        setQueue((asked) => [...asked, ...steps.map((step) => ({ ...step, key: generateID(), place }))]);
      }),
    [dispatch, store],
  );
  const shownPlace = useAppSelector((state) => placeOf(state, state.nav.routes[state.nav.index]));
  const rule = queue.find(({ place }) => place === shownPlace);
  if (!rule) return null;
  const advance = () => {
    rule.onClose?.();
    setQueue((asked) => asked.filter((other) => other !== rule));
  };
  return (
    <Popover key={rule.key} target={rule.triggerLayout} onOpen={() => rule.onOpen?.()} onClosed={advance}>
      {(close) => (
        <GuideBubble text={rule.text} buttonLabel={rule.buttonLabel} icon={rule.icon} onPressHandler={close} />
      )}
    </Popover>
  );
}
