import { placePopover } from './placePopover';

const phone = { width: 360, height: 640 };
const bubble = { width: 250, height: 100 };

test.each([
  ['a spot in the middle', { x: 170, y: 200, width: 20, height: 20 }, 'below', 55, 230, 125],
  ['a spot at the right edge', { x: 340, y: 200, width: 20, height: 20 }, 'below', 102, 230, 226],
  ['a spot at the left edge', { x: 0, y: 200, width: 20, height: 20 }, 'below', 8, 230, 24],
  ['a spot at the bottom', { x: 170, y: 600, width: 20, height: 40 }, 'above', 55, 490, 125],
  ['a spot below the window', { x: 170, y: 900, width: 20, height: 40 }, 'above', 55, 532, 125],
  ['a spot above the window', { x: 170, y: -90, width: 20, height: 40 }, 'below', 55, 8, 125],
  ['the whole page', { x: 0, y: 0, width: 360, height: 640 }, 'over', 55, 532, 125],
])('points at %s', (_what, target, side, left, top, arrowLeft) => {
  expect(placePopover(phone, target, bubble)).toEqual({ side, left, top, arrowLeft });
});
