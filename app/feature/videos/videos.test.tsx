import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { heard } from '@/platform/audio/index.scripted';
import * as platform from '@/platform/os';
import { screen as phone } from '@/platform/video/index.scripted';
import { shown } from '@/platform/youtube/index.scripted';
import { renderWithStore } from '@/testing/render';
import { PortalHost } from '@/ui/components/overlay/portal';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { FullScreenVideoPlayer } from './ui/FullScreenVideoPlayer';
import { VideoInline, type VideoState } from './ui/VideoInline';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const canStart = () => screen.queryByRole('button', { name: 'Play video' }) !== null;
const file = { videoType: 'awss3', uri: 'squat.mp4', eventFrom: 'exercise' };
const load = () => act(() => phone.video?.onLoad?.({ duration: 60, width: 16, height: 9 }));

beforeEach(() => {
  jest.useFakeTimers();
  phone.sought.length = 0;
  heard.sessions.length = 0;
});

test('each start counts, and the picture comes back at the end', () => {
  const { actions } = renderWithStore(<VideoInline {...file} />);
  press('Play video');
  load();
  expect(canStart()).toBe(false);
  press('Video controls');
  press('Pause');
  expect(canStart()).toBe(false);
  press('Play');
  const played = qdUsageThrowEvent('video.play', { eventFrom: 'exercise', videoType: 'awss3', videoID: 'squat.mp4' });
  expect(actions).toEqual([played, played]);
  act(() => phone.video?.onEnd?.());
  expect(phone.sought.at(-1)).toBe(0);
  expect(canStart()).toBe(true);
});

test('a video that fails lets other apps be heard, and cannot be started again', () => {
  renderWithStore(<VideoInline {...file} />);
  press('Play video');
  act(() => jest.advanceTimersByTime(1000));
  act(() => phone.video?.onError?.());
  act(() => jest.advanceTimersByTime(1000));
  expect(heard.sessions.map(({ isActive }) => isActive)).toEqual([true, false]);
  expect(canStart()).toBe(false);
});

test('a video that fails in the full screen brings the page back', () => {
  jest.replaceProperty(platform, 'os', 'android');
  const changes: Partial<VideoState>[] = [];
  renderWithStore(
    <>
      <VideoInline {...file} playWithFullScreen onChangeState={(change) => changes.push(change)} />
      <PortalHost />
    </>,
  );
  press('Play video');
  changes.length = 0;
  act(() => phone.video?.onError?.());
  expect(Object.assign({}, ...changes)).toMatchObject({ fullScreen: false, error: true });
  expect(canStart()).toBe(false);
});

test('an owner alone pauses its video', () => {
  const changes: Partial<VideoState>[] = [];
  const give = { paused: (_paused: boolean): void => undefined };
  const Owner = () => {
    const [paused, setPaused] = useState(true);
    give.paused = setPaused;
    return <VideoInline {...file} paused={paused} onChangeState={(change) => changes.push(change)} />;
  };
  renderWithStore(<Owner />);
  press('Play video');
  expect(phone.video?.paused).toBe(true);
  act(() => give.paused(false));
  expect(phone.video?.paused).toBe(false);
  act(() => phone.video?.onEnd?.());
  expect(canStart()).toBe(false);
  act(() => give.paused(true));
  expect(canStart()).toBe(true);
  expect(changes).toEqual([
    { paused: false, ended: false },
    { paused: true, ended: true, currentTime: 0 },
  ]);
});

test('on Android a video goes on where it was when it moves to the full screen', () => {
  jest.replaceProperty(platform, 'os', 'android');
  renderWithStore(
    <>
      <VideoInline {...file} />
      <PortalHost />
    </>,
  );
  press('Play video');
  load();
  act(() => phone.video?.onProgress?.(12));
  press('Video controls');
  press('Full screen');
  load();
  expect(phone.sought.at(-1)).toBe(12);
});

test('on Android a YouTube video can be kept off the page, and what runs there hears of it', () => {
  jest.replaceProperty(platform, 'os', 'android');
  const tell = jest.fn();
  renderWithStore(
    <>
      <VideoInline videoType="youtube" uri="abc" preventYoutubeRender onChangeState={tell} />
      <PortalHost />
    </>,
  );
  press('Play video');
  expect(shown.player).toMatchObject({ videoId: 'abc', paused: false });
  expect(tell).toHaveBeenLastCalledWith({ fullScreen: true });
  press('Close video');
  expect(shown.player).toBeNull();
  expect(canStart()).toBe(true);
});

test('the full screen waits for the address, goes on where it was left, and leaves a video that cannot be had', () => {
  const onExit = jest.fn();
  type Given = Partial<ComponentProps<typeof FullScreenVideoPlayer>>;
  const give = { props: (_props: Given): void => undefined };
  const Owner = () => {
    const [props, setProps] = useState<Given>({});
    give.props = setProps;
    return <FullScreenVideoPlayer visible videoID={1} nativeControls onExit={onExit} {...props} />;
  };
  const { actions } = renderWithStore(
    <>
      <Owner />
      <PortalHost />
    </>,
  );
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  press('Close video');
  expect(onExit).toHaveBeenCalledTimes(1);
  act(() => give.props({ videoUrl: 'a' }));
  expect(phone.video).toMatchObject({ uri: 'a', paused: false });
  expect(actions).toHaveLength(1);
  act(() => phone.video?.onProgress?.(7));
  act(() => phone.video?.onFullScreenClosed?.());
  expect(onExit).toHaveBeenCalledTimes(2);
  act(() => give.props({ visible: false }));
  act(() => give.props({ videoUrl: 'a, signed anew' }));
  load();
  expect(phone.sought.at(-1)).toBe(7);
  act(() => give.props({ hasError: true }));
  expect(onExit).toHaveBeenCalledTimes(3);
});
