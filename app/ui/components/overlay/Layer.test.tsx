import { render, screen } from '@testing-library/react-native';
import { Label } from '../Label';
import { Ground, Layer } from './Layer';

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
