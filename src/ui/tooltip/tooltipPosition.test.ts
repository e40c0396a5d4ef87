import { placeTooltip } from './placeTooltip';
import { getTooltipCursorPosition, getTooltipPosition } from './tooltipPosition';

jest.mock('#/platform/windowSize', () => ({ windowSize: { width: 390, height: 844 } }));

const card = { width: 295, height: 180 };

test.each<[string, [x: number, y: number, width: number, height: number], object]>([
  ['at the top left', [16, 16, 48, 48], { x: 16, y: 64, sides: ['bottom', 'left'] }],
  ['at the top right', [326, 16, 48, 48], { x: 79, y: 64, sides: ['bottom', 'right'] }],
  ['at the bottom left', [16, 780, 48, 48], { x: 16, y: 600, sides: ['top', 'left'] }],
  ['at the bottom right', [326, 780, 48, 48], { x: 79, y: 600, sides: ['top', 'right'] }],
  ['as wide as the screen', [0, 100, 390, 50], { x: 79, y: 150, sides: ['bottom', 'right'] }],
  ['with equal room around it', [167, 394, 40, 40], { x: 79, y: 434, sides: ['bottom', 'right'] }],
])('a tooltip finds room beside an anchor %s', (_where, [x, y, width, height], expected) => {
  const { selectedSquares, ...corner } = getTooltipPosition({
    childrenPosX: x,
    childrenPosY: y,
    childrenWidth: width,
    childrenHeight: height,
    tooltipWidth: card.width,
    tooltipHeight: card.height,
  });
  expect({ ...corner, sides: selectedSquares.map(({ side }) => side) }).toEqual(expected);
});

test.each([
  [0, 16],
  [150, 142],
  [290, 263],
])('an arrow for a centre at %p stands at %p, off the round corners', (center, x) => {
  const place = { childrenWidth: 20, childrenPosX: center - 10, tooltipPosCalculatedX: 0 };
  expect(getTooltipCursorPosition({ ...place, tooltipWidth: card.width, cursorWidth: 16 })).toEqual({ x });
});

test.each([
  ['a card', card],
  ['a short hint', { width: 88, height: 45 }],
])('the arrow of %s points at the anchor’s centre wherever that is', (_what, size) => {
  for (const x of [0, 16, 120, 171, 230, 326, 342]) {
    const place = placeTooltip({ x, y: 300, width: 48, height: 48 }, size, {}, 390);
    expect(place.x + place.cursorX + 8).toBe(x + 24);
    expect(place.x).toBeGreaterThanOrEqual(0);
    expect(place.x + size.width).toBeLessThanOrEqual(390);
  }
});

test('a caller can place tooltip and arrow otherwise', () => {
  const anchor = { x: 0, y: 100, width: 390, height: 50 };
  const forced = { isFullScreenForceLeft: true, isFullScreenForceRight: true, topRightArrow: true };
  expect(placeTooltip(anchor, card, forced, 390)).toMatchObject({ x: 8, cursorX: 263 });
  expect(placeTooltip(anchor, card, { isFullScreenForceRight: true, topLeftArrow: true }, 390)).toMatchObject({
    x: 103,
    cursorX: 32,
  });
});
