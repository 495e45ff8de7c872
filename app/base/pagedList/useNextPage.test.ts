import { useEffectEvent, useLayoutEffect } from 'react';
import { renderHook } from '@testing-library/react-native';
import { useNextPage } from './useNextPage';

test('a list that tells its end as soon as it is drawn goes on after a refresh, unless that took its end out of sight', () => {
  const onExtend = jest.fn();
  const { rerender } = renderHook(
    ({ count, mayExtend }: { count: number; mayExtend: boolean }) => {
      const reachEnd = useEffectEvent(useNextPage({ count, mayExtend, onExtend }));
      // Before the effects of its screen, as happens after a restart.
      useLayoutEffect(() => reachEnd(), []);
    },
    { initialProps: { count: 10, mayExtend: true } },
  );
  const refresh = (count: number) => {
    onExtend.mockClear();
    rerender({ count, mayExtend: false });
    rerender({ count, mayExtend: true });
    return onExtend.mock.calls.length;
  };
  expect(refresh(10)).toBe(1);
  // The next page has come; then the list is as long as at first again, and begins at its top.
  expect([refresh(20), refresh(10)]).toEqual([0, 0]);
});
