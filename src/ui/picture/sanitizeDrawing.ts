import type { Styles, XmlAST } from 'react-native-svg';
import { NUMBER, validPathStart } from './validPathStart';

type Props = XmlAST['props'];

const namesIn = (list: string) => list.trim().split(/\s+/);

/** How a part looks, as an attribute or in a style. */
const LOOKS = namesIn(`
  alignmentBaseline background backgroundColor baselineShift clipPath clipRule color colorInterpolation
  colorInterpolationFilters display dominantBaseline fill fillOpacity fillRule filter floodColor floodOpacity font
  fontFamily fontSize fontStretch fontStyle fontVariant fontWeight imageRendering isolation letterSpacing
  lightingColor marker markerEnd markerMid markerStart mask maskType mixBlendMode opacity overflow paintOrder
  shapeRendering stopColor stopOpacity stroke strokeDasharray strokeDashoffset strokeLinecap strokeLinejoin
  strokeMiterlimit strokeOpacity strokeWidth textAnchor textDecoration textRendering textTransform vectorEffect
  visibility whiteSpace wordSpacing writingMode`);

/** Its shape and place, as an attribute only: a style would place and size the whole picture on the screen. */
const SHAPES = namesIn(`
  azimuth baseFrequency bias clipPathUnits cx cy d diffuseConstant divisor dx dy edgeMode elevation filterUnits fx fy
  gradientTransform gradientUnits height href id in in2 k1 k2 k3 k4 kernelMatrix kernelUnitLength lengthAdjust
  limitingConeAngle markerHeight markerUnits markerWidth maskContentUnits maskUnits mode numOctaves offset operator
  order orient pathLength patternContentUnits patternTransform patternUnits points pointsAtX pointsAtY pointsAtZ
  preserveAlpha preserveAspectRatio primitiveUnits r radius refX refY result rotate rx ry scale seed specularConstant
  specularExponent spreadMethod startOffset stdDeviation stitchTiles surfaceScale targetX targetY textLength transform
  type values viewBox width x x1 x2 xChannelSelector xlinkHref xmlSpace y y1 y2 yChannelSelector z`);

const LENGTHS = String.raw`(?:\s*${NUMBER}(?:%|px|em|ex|pt|pc|mm|cm|in)?(?:[\s,]+|$))+`;

/** What an Android phone can read of these. At anything else it would end the app. */
const READABLE = new Map(
  Object.entries({
    [`cx cy dx dy fontSize fx fy height markerHeight markerWidth r refX refY rotate rx ry startOffset strokeWidth
      width x x1 x2 y y1 y2`]: LENGTHS,
    alignmentBaseline:
      'baseline|alphabetic|ideographic|middle|central|mathematical|hanging|center|top|bottom|text-top|text-bottom|' +
      '(?:text-)?(?:before|after)-edge',
    baselineShift: `baseline|sub|super|${LENGTHS}`,
    edgeMode: 'duplicate|wrap|none',
    'feColorMatrix.type': 'matrix|saturate|hueRotate|luminanceToAlpha',
    'feComposite.operator': 'over|in|out|atop|xor|arithmetic',
    'filterUnits primitiveUnits': 'objectBoundingBox|userSpaceOnUse',
    fontStyle: 'normal|italic|oblique',
    'letterSpacing wordSpacing': `normal|${LENGTHS}`,
    fontWeight: `normal|bold|bolder|lighter|${NUMBER}`,
    mode: 'normal|multiply|screen|darken|lighten',
    orient: `auto|${NUMBER}`,
    strokeDasharray: `none|${LENGTHS}`,
    textAnchor: 'start|middle|end',
    textDecoration: 'none|underline|overline|line-through|blink',
  }).flatMap(([names, values]) => namesIn(names).map((name) => [name, new RegExp(`^(?:${values})$`)] as const)),
);

/** It would tell a stranger who looks at the picture. */
const FETCHES = /\\|image-set|url\(\s*["']?[^#"'\s]/i;

function draws(tag: string, name: string, value: string) {
  if (/href$/i.test(name)) return /^(?:#|data:image\/)/.test(value);
  const readable = READABLE.get(name) ?? READABLE.get(`${tag}.${name}`);
  return readable ? readable.test(value) : !FETCHES.test(value);
}

const only = (names: Set<string>, tag: string, props: Props) =>
  Object.fromEntries(
    Object.entries(props).filter(([name, value]) => names.has(name) && draws(tag, name, String(value))),
  );

/** A part's attributes, and what its style may hold. */
const OF_PART = [new Set([...LOOKS, ...SHAPES]), new Set(LOOKS)] as const;

/** What may reach beyond a part would reach beyond the picture's frame here, as a transform would. */
const LOOKS_OF_WHOLE = LOOKS.filter((name) => !['filter', 'overflow'].includes(name));
const OF_WHOLE = [
  new Set(['viewBox', 'preserveAspectRatio', 'width', 'height', ...LOOKS_OF_WHOLE]),
  new Set(LOOKS_OF_WHOLE),
] as const;

function clean(part: XmlAST, [attributes, looks]: typeof OF_PART = OF_PART) {
  const { tag, props, children } = part;
  part.props = only(attributes, tag, props);
  const { d, points } = part.props;
  if (d !== undefined) part.props.d = validPathStart(String(d));
  // Phones make a path of the corners.
  if (points !== undefined) part.props.points = validPathStart(`M${String(points)}`).slice(1);
  if (typeof props.style === 'object') part.props.style = only(looks, tag, props.style) as Styles;
  for (const child of children) if (typeof child === 'object') clean(child as XmlAST);
}

/**
 * Leaves in a stranger's file what draws. All else would become a property of a component, as `ref`, `onClick` or
 * `dangerouslySetInnerHTML`.
 */
export function sanitizeDrawing(drawing: XmlAST) {
  clean(drawing, OF_WHOLE);
  return drawing;
}
