import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { GuideBubble } from '@/ui/components/guide/GuideBubble';
import { Popover } from '@/ui/components/guide/Popover';
import { TopScreenCover } from '@/ui/components/overlay/ScreenCover';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { guideUpdateComplete } from '../actions';
import { observe, SHOW_GUIDE } from '../guideEvents';
import { getGuide, type GuideRule } from '../model';
import { isShowGuide } from '../selectors';

/** A bubble points at something on a screen, known by when that was opened. */
type ShownRule = GuideRule & { opening: number };

/** Shows the guides that screens ask for, one bubble after the other. Stands once, above all screens. */
export function GuidePopover() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [{ rules, closed }, setQueue] = useState({ rules: [] as ShownRule[], closed: 0 });
  /** What was asked for in this run, by user and guide. */
  const requested = useRef(new Set<string>());
  useEffect(
    () =>
      observe(SHOW_GUIDE, ({ name, config }) => {
        const state = store.getState();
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
        const { opening = 0 } = state.nav.routes[state.nav.index] ?? {};
        const steps = [...guide.slice(0, -1), { ...last, onClose: complete }];
        setQueue((queue) => ({ ...queue, rules: [...queue.rules, ...steps.map((step) => ({ ...step, opening }))] }));
      }),
    [dispatch, store],
  );
  const openScreens = useAppSelector(({ nav }) => nav.routes.map(({ opening = 0 }) => opening).join());
  // What one pointed at may be gone with its screen.
  const rule = rules.find(({ opening }) => openScreens.split(',').includes(String(opening)));
  if (!rule) return null;
  const advance = () => {
    rule.onClose?.();
    setQueue((queue) => ({ rules: queue.rules.filter((other) => other !== rule), closed: queue.closed + 1 }));
  };
  return (
    <TopScreenCover key={closed}>
      <Popover target={rule.triggerLayout} onOpen={() => rule.onOpen?.()} onClosed={advance}>
        {(close) => (
          <GuideBubble text={rule.text} buttonLabel={rule.buttonLabel} icon={rule.icon} onPressHandler={close} />
        )}
      </Popover>
    </TopScreenCover>
  );
}
