import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { GuideBubble } from '@/ui/components/guide/GuideBubble';
import { Popover } from '@/ui/components/guide/Popover';
import { TopScreenCover } from '@/ui/components/overlay/ScreenCover';
import * as User from '@/base/account/selectors';
import { guideUpdateComplete } from '../actions';
import { observe, SHOW_GUIDE } from '../guideEvents';
import { getGuide, type GuideRule } from '../model';
import { isShowGuide } from '../selectors';

/** Shows the guides that screens ask for, one bubble after the other. Stands once, above all screens. */
export function GuidePopover() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [{ rules, closed }, setQueue] = useState({ rules: [] as GuideRule[], closed: 0 });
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
        setQueue((queue) => ({
          ...queue,
          rules: [...queue.rules, ...guide.slice(0, -1), { ...last, onClose: complete }],
        }));
      }),
    [dispatch, store],
  );
  const [rule] = rules;
  if (!rule) return null;
  const advance = () => {
    rule.onClose?.();
    setQueue((queue) => ({ rules: queue.rules.slice(1), closed: queue.closed + 1 }));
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
