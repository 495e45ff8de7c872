import { act, fireEvent, screen } from '@testing-library/react-native';
import { screen as shown } from '@/platform/video/index.scripted';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import WorkoutVideo from './WorkoutVideo';

function open(isCovered = false) {
  const media = {
    type: 'awss3',
    status: 'ready',
    videoUrl: { hls: '/legs.m3u8' },
  };
  renderWithStore(
    <ScreenContext value={{ key: 'WorkoutVideo', isCovered }}>
      <WorkoutVideo params={{ id: 7 }} routeKey="" />
    </ScreenContext>,
    {
      user: clientAccount,
      workout: { data: { 7: [{ id: 7, type: 'workoutVideo', status: 'scheduled', exercises: [], media } as never] } },
    },
  );
}

test('the phone says so while the video plays on a TV', () => {
  open();
  screen.getByLabelText('AirPlay');
  const isTold = () => screen.queryByText(/currently playing through\sairplay mode on TV/) !== null;
  const seen = [true, false].map((isCast) => {
    act(() => shown.video?.onCast?.(isCast));
    return isTold();
  });
  expect(seen).toEqual([true, false]);
});

test('the video plays at once, but is not heard below another page', () => {
  const seen = [false, true].map((isCovered) => {
    open(isCovered);
    return shown.video?.paused;
  });
  expect(seen).toEqual([false, true]);
});

test('a video whose length nobody has told can be skipped through', () => {
  open();
  act(() => shown.video?.onProgress?.(30));
  fireEvent.press(screen.getByRole('button', { name: 'Ahead 15 seconds' }));
  expect(shown.sought.at(-1)).toBe(45);
});
