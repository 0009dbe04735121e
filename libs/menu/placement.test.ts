import { placePopover, towardsMoreRoom } from './placement';

const window = { width: 400, height: 838 };

test.each([
  ['below, with as much room as above', 400, { right: 12, top: 438 }],
  ['above, from any lower', 401, { right: 12, bottom: 437 }],
])('the card opens %s', (_, y, place) =>
  expect(placePopover({ x: 350, y, width: 38, height: 38 }, window, towardsMoreRoom)).toEqual(place),
);
