import { act, screen } from '@testing-library/react-native';
import { screen as shown } from '@/platform/video/index.scripted';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import WorkoutVideo from './WorkoutVideo';

test('the phone says so while the video plays on a TV', () => {
  const media = {
    type: 'awss3',
    status: 'ready',
    videoUrl: { hls: '/legs.m3u8' },
  };
  renderWithStore(<WorkoutVideo params={{ id: 7 }} routeKey="" />, {
    user: clientAccount,
    workout: { data: { 7: [{ id: 7, type: 'workoutVideo', status: 'scheduled', exercises: [], media } as never] } },
  });
  screen.getByLabelText('AirPlay');
  const isTold = () => screen.queryByText(/currently playing through\sairplay mode on TV/) !== null;
  const seen = [true, false].map((isCast) => {
    act(() => shown.video?.onCast?.(isCast));
    return isTold();
  });
  expect(seen).toEqual([true, false]);
});
