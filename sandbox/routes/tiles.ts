import type { FastifyInstance } from 'fastify';

const SIZE = 256;
/** All lengths below are in tiles of this zoom, about half a kilometre each. */
const ZOOM = 15;
/** Further out a tile is plain land. */
const FARTHEST_ZOOM = 10;

const LAND = '#F8F2EA';
const PARK = '#D9F2E6';
const WATER = '#CCE4FF';
const STREET = '#FFFFFF';
const AVENUE = '#FFF6BF';
const EDGE = '#E4E7EB';

const STREETS_APART = 1 / 6;
const STREETS_PER_AVENUE = 4;
const RIVERS_APART = 5;
const RIVER_WIDTH = 0.34;
/** How far a street strays from its straight line at most. */
const BEND = 0.2;

type Point = [x: number, y: number];

/** Bends the town's straight grid, everywhere a little differently. */
const bend = ([x, y]: Point): Point => [
  x + 0.13 * Math.sin(1.3 * y + 0.5 * x) + 0.05 * Math.sin(3.1 * y + 1),
  y + 0.13 * Math.sin(1.1 * x - 0.6 * y + 2) + 0.05 * Math.sin(2.7 * x),
];

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** One in twelve squares between the avenues is a park. */
const isPark = (column: number, row: number) => (((column * 73 + row * 151) % 12) + 12) % 12 === 5;

function drawTown(zoom: number, column: number, row: number): string {
  const scale = SIZE * 2 ** (zoom - ZOOM);
  const [left, top, span] = [(column * SIZE) / scale, (row * SIZE) / scale, SIZE / scale];

  const at = (point: Point) => {
    const [x, y] = bend(point);
    return `${((x - left) * scale).toFixed(1)} ${((y - top) * scale).toFixed(1)}`;
  };
  const line = (points: Point[]) => `M${points.map(at).join('L')}`;
  const stroke = (path: string, color: string, width: number) =>
    `<path d="${path}" stroke="${color}" stroke-width="${(width * scale).toFixed(1)}"/>`;

  /** Numbers of the grid's lines that cross the tile, `apart` from each other, and points along them. */
  const crossing = (start: number, apart: number) =>
    range(Math.floor((start - BEND) / apart), Math.ceil((start + span + BEND) / apart));
  const stride = (STREETS_APART / 2) * Math.max(1, 2 ** (14 - zoom));
  const along = (start: number) => crossing(start, stride).map((step) => step * stride);

  const streets = (apart: number) =>
    [
      ...crossing(left, apart).map((x) => line(along(top).map((y) => [x * apart, y]))),
      ...crossing(top, apart).map((y) => line(along(left).map((x) => [x, y * apart]))),
    ].join('');
  const avenuesApart = STREETS_APART * STREETS_PER_AVENUE;

  const parks = crossing(left, avenuesApart)
    .flatMap((x) => crossing(top, avenuesApart).map((y) => [x, y] as const))
    .filter(([x, y]) => isPark(x, y))
    .map(([x, y]) => {
      const side = range(0, STREETS_PER_AVENUE).map((step) => step / STREETS_PER_AVENUE);
      const corner = (dx: number, dy: number): Point => [(x + dx) * avenuesApart, (y + dy) * avenuesApart];
      return `${line([
        ...side.map((step) => corner(step, 0)),
        ...side.map((step) => corner(1, step)),
        ...side.map((step) => corner(1 - step, 1)),
        ...side.map((step) => corner(0, 1 - step)),
      ])}Z`;
    })
    .join('');

  const rivers = range(Math.floor(top / RIVERS_APART) - 1, Math.ceil((top + span) / RIVERS_APART) + 1)
    .map((river) => line(along(left).map((x) => [x, river * RIVERS_APART + 1.4 * Math.sin(0.45 * x + river)])))
    .join('');

  const smallStreets = zoom > 13 ? streets(STREETS_APART) : '';
  const avenues = streets(avenuesApart);
  return [
    stroke(smallStreets, STREET, 0.022),
    `<path d="${parks}" fill="${PARK}"/>`,
    stroke(rivers, STREET, RIVER_WIDTH + 0.04),
    stroke(rivers, WATER, RIVER_WIDTH),
    stroke(avenues, EDGE, 0.056),
    stroke(avenues, AVENUE, 0.044),
  ].join('');
}

/** A map tile of a town that doesn't exist: the same position always gets the same streets, parks and rivers. */
export const drawTile = (zoom: number, column: number, row: number): string =>
  [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE}" height="${SIZE}">`,
    `<path fill="${LAND}" d="M0 0h${SIZE}v${SIZE}H0Z"/>`,
    `<g fill="none" stroke-linejoin="round">${zoom < FARTHEST_ZOOM ? '' : drawTown(zoom, column, row)}</g>`,
    '</svg>',
  ].join('');

type Tile = { Params: Record<'zoom' | 'column' | 'row', string> };

/** What lies under the stations when no map service is set. */
export function registerTiles(app: FastifyInstance): void {
  app.get<Tile>('/tiles/:zoom/:column/:row', ({ params: { zoom, column, row } }, reply) =>
    reply
      .type('image/svg+xml')
      .header('cache-control', 'public, max-age=86400')
      .send(drawTile(Number(zoom), Number(column), Number(row))),
  );
}
