import { useEffect } from 'react';
import { observe, SHOW_GUIDE } from '@/feature/guides/guideEvents';
import { renderWithStore } from '@/testing/render';
import { useTrackerGuides } from './useTrackerGuides';

const at = (pageY: number) => ({ x: 0, y: 0, width: 40, height: 40, pageX: 340, pageY });

test('who has scrolled away before the last results came sees no hint, which would point at something else', () => {
  const pointedAt: unknown[] = [];
  observe(SHOW_GUIDE, ({ config }) => pointedAt.push(config?.triggerLayout?.pageY));
  const scrolled = { current: 0 };
  let guides: ReturnType<typeof useTrackerGuides> | undefined;
  function Form() {
    const own = useTrackerGuides(true, scrolled);
    useEffect(() => {
      guides = own;
    });
    return null;
  }
  renderWithStore(<Form />);
  guides?.measureOptions(at(160));
  scrolled.current = 500;
  guides?.measurePast(at(-300));
  expect(pointedAt).toEqual([]);
  scrolled.current = 20;
  guides?.measurePast(at(180));
  expect(pointedAt).toEqual([140]);
});
