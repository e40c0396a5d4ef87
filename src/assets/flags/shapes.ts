/** A fill and the path that it fills, on a field of 24 by 16 units. */
export type Shape = readonly [fill: string, path: string];

const FIELD = 'M0 0h24v16H0z';

const field = (fill: string): Shape => [fill, FIELD];

const disc = (fill: string, x: number, y: number, rx: number, ry = rx): Shape => [
  fill,
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0 ${rx} ${ry} 0 1 0 ${-2 * rx} 0z`,
];

const rows = (top: string, middle: string, bottom: string) => [
  field(middle),
  [top, 'M0 0h24v5.33H0z'] as const,
  [bottom, 'M0 10.67h24V16H0z'] as const,
];

const columns = (left: string, middle: string, right: string) => [
  field(middle),
  [left, 'M0 0h8v16H0z'] as const,
  [right, 'M16 0h8v16h-8z'] as const,
];

const cross = (fill: string, width: number, x = 8.5): Shape => [
  fill,
  `M${x - width / 2} 0h${width}v16h${-width}zM0 ${8 - width / 2}h24v${width}H0z`,
];

const unionJack = [
  field('#012169'),
  ['#FFF', 'M0 0h2.7L24 14.2V16h-2.7L0 1.8zM24 0v1.8L2.7 16H0v-1.8L21.3 0z'],
  ['#C8102E', 'M0 0l12 8h-1.8L0 1.2zM24 0L12 8h-1.8l12-8zM0 16l12-8h1.8l-12 8zM24 16L12 8h1.8L24 14.8z'],
  cross('#FFF', 5.4, 12),
  cross('#C8102E', 3.2, 12),
] as const;

/** The part above the diagonal of a stripe at the given height. */
const halfStripe = (y: number, height: number) => `M0 ${y}h${24 - 1.5 * y}l${-1.5 * height} ${height}H0z`;

const starsAndStripes = [
  ['#FFF', 'M0 0h24L0 16z'],
  ['#B22234', [0, 4.6, 9.2, 13.8].map((y) => halfStripe(y, 2.2)).join('')],
  ['#3C3B6E', 'M0 0h10v9.1H0z'],
  ['#FFF', 'M2 2h1v1H2zM7 2h1v1H7zM4.5 4h1v1h-1zM2 6h1v1H2zM7 6h1v1H7z'],
] as const;

export const shapes = {
  GLOBAL: [
    field('#005ECC'),
    disc('#FFF', 12, 8, 6.4),
    disc('#005ECC', 12, 8, 3.4, 6.4),
    disc('#FFF', 12, 8, 2.6, 5.8),
    ['#005ECC', 'M11.6 1.6h.8v12.8h-.8zM5.6 7.6h12.8v.8H5.6zM6.5 4.4h11v.8h-11zM6.5 10.8h11v.8h-11z'],
  ],
  SE: [field('#006AA7'), cross('#FECC02', 3)],
  NO: [field('#BA0C2F'), cross('#FFF', 4), cross('#00205B', 2)],
  FI: [field('#FFF'), cross('#002F6C', 4)],
  DK: [field('#C8102E'), cross('#FFF', 2.4)],
  UK: unionJack,
  DE: rows('#000', '#D00', '#FFCE00'),
  PT: [
    field('#DA291C'),
    ['#046A38', 'M0 0h9.6v16H0z'],
    disc('#FFE900', 9.6, 8, 3.4),
    ['#DA291C', 'M7.6 6h4v2.6a2 2 0 01-4 0z'],
    ['#FFF', 'M8.6 7h2v1.6a1 1 0 01-2 0z'],
  ],
  ES: [field('#F1BF00'), ['#AA151B', 'M0 0h24v4H0zM0 12h24v4H0z']],
  RO: columns('#002B7F', '#FCD116', '#CE1126'),
  FR: columns('#002654', '#FFF', '#CE1126'),
  IT: columns('#008C45', '#F4F5F0', '#CD212A'),
  TR: [
    field('#E30A17'),
    disc('#FFF', 8, 8, 4),
    disc('#E30A17', 9, 8, 3.2),
    ['#FFF', 'M11.1 8L14.7 6.8L12.5 9.9L12.5 6.1L14.7 9.2z'],
  ],
  NL: rows('#AE1C28', '#FFF', '#21468B'),
  PL: [field('#FFF'), ['#DC143C', 'M0 8h24v8H0z']],
  RU: rows('#FFF', '#0039A6', '#D52B1E'),
  AE: [...rows('#00732F', '#FFF', '#000'), ['#F00', 'M0 0h6v16H0z']],
  /** The English language: American above the diagonal, British below. */
  ENGLISH: [...unionJack, ...starsAndStripes],
} satisfies Record<string, readonly Shape[]>;
