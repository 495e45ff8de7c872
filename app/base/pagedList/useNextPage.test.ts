import { useEffectEvent, useLayoutEffect } from 'react';
import { renderHook } from '@testing-library/react-native';
import { useNextPage } from './useNextPage';

test('a list that tells its end as soon as it is drawn goes on after a refresh that broke off the next page', () => {
  const onExtend = jest.fn();
  const { rerender } = renderHook(
    ({ mayExtend }: { mayExtend: boolean }) => {
      const reachEnd = useEffectEvent(useNextPage({ count: 10, mayExtend, onExtend }));
      // Before the effects of its screen, as happens after a restart.
      useLayoutEffect(() => reachEnd(), []);
    },
    { initialProps: { mayExtend: true } },
  );
  rerender({ mayExtend: false });
  onExtend.mockClear();
  rerender({ mayExtend: true });
  expect(onExtend).toHaveBeenCalledTimes(1);
});
