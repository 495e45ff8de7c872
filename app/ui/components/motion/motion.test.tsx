import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Label } from '../Label';
import { AnimatedVisibility, fade } from './AnimatedVisibility';
import { FadeView } from './FadeView';

interface Props {
  visible: boolean;
  duration: number;
  children: ReactNode;
}
const controls: [string, (props: Props) => ReactNode][] = [
  ['AnimatedVisibility', (props) => <AnimatedVisibility styleBuilder={fade} {...props} />],
  ['FadeView', (props) => <FadeView {...props} />],
];

test.each(controls)('%s keeps its content until a hide has run out, and while it shows again', (_name, Control) => {
  jest.useFakeTimers();
  const control = (visible: boolean) => (
    <Control visible={visible} duration={300}>
      <Label>Content</Label>
    </Control>
  );
  const isShown = () => screen.queryByText('Content') !== null;
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  render(control(false));
  expect(isShown()).toBe(false);
  screen.rerender(control(true));
  expect(isShown()).toBe(true);
  pass(350);
  screen.rerender(control(false));
  pass(200);
  screen.rerender(control(true));
  pass(600);
  expect(isShown()).toBe(true);
  screen.rerender(control(false));
  pass(250);
  expect(isShown()).toBe(true);
  pass(100);
  expect(isShown()).toBe(false);
});
