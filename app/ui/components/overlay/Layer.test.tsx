import { fireEvent, render, screen } from '@testing-library/react-native';
import { DoubleTapCover } from '../DoubleTapGuard';
import { Label } from '../Label';
import { Ground, Layer, LayerGuard } from './Layer';

const NAMES = ['screen', 'menu', 'sheet', 'dialog'];
const draw = (isMenuOpen: boolean, ...open: string[]) => (
  <>
    <Ground>
      <Label>screen</Label>
    </Ground>
    <Layer aria-label="menu" isOpen={isMenuOpen}>
      <Label>menu</Label>
    </Layer>
    {open.map((name) => (
      <Layer key={name} aria-label={name}>
        <Label>{name}</Label>
      </Layer>
    ))}
  </>
);

test.each<[layers: Parameters<typeof draw>, reachable: string[]]>([
  [[false], ['screen', 'menu']],
  [[true], ['menu']],
  [[true, 'sheet'], ['sheet']],
  [[true, 'sheet', 'dialog'], ['dialog']],
])('with %j open, assistive tools find %j', (layers, reachable) => {
  const find = () => NAMES.filter((name) => screen.queryByText(name, { includeHiddenElements: false }));
  render(draw(false));
  screen.rerender(draw(...layers));
  expect(find()).toEqual(reachable);
  screen.rerender(draw(false));
  expect(find()).toEqual(['screen', 'menu']);
});

test('a layer that opens keeps a second tap away; more of the ground, which only loads later, does not', () => {
  const app = (isLoaded: boolean, isOpen: boolean) => (
    <DoubleTapCover>
      <Ground />
      {isLoaded && <Ground />}
      <Layer aria-label="menu" isOpen={isOpen} />
      <LayerGuard />
    </DoubleTapCover>
  );
  render(app(false, false));
  fireEvent(screen.root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 100, pageY: 200 } });
  // The last one covers the place of the touch.
  const drawn = () => screen.root.children.length;
  screen.rerender(app(true, false));
  expect(drawn()).toBe(4);
  screen.rerender(app(true, true));
  expect(drawn()).toBe(5);
});
