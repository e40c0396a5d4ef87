import type { ViewNode } from '../native/views';

type Props = ViewNode['props'];
type Brush = number | { type: number; payload?: number; brushRef?: string } | null;

export const cssColor = (color: unknown) => {
  const bits = Number(color) >>> 0;
  return `rgba(${(bits >> 16) & 255},${(bits >> 8) & 255},${bits & 255},${((bits >>> 24) / 255).toFixed(3)})`;
};
export const escapeText = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);
const attributes = (all: Record<string, unknown>) =>
  Object.entries(all)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => ` ${name}="${escapeText(String(value))}"`)
    .join('');

const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];
const UNITS = ['objectBoundingBox', 'userSpaceOnUse'];
const TAGS: Record<string, string> = {
  Group: 'g',
  Path: 'path',
  Rect: 'rect',
  Circle: 'circle',
  Ellipse: 'ellipse',
  Line: 'line',
  Defs: 'defs',
  ClipPath: 'clipPath',
  Mask: 'mask',
  Text: 'text',
  TSpan: 'tspan',
  Image: 'image',
};
const SHAPE = [
  'd',
  'x',
  'y',
  'width',
  'height',
  'rx',
  'ry',
  'cx',
  'cy',
  'r',
  'x1',
  'y1',
  'x2',
  'y2',
  'fx',
  'fy',
  'opacity',
];

function paint(brush: Brush) {
  if (brush === null || brush === undefined) return 'none';
  if (typeof brush === 'number') return cssColor(brush);
  return brush.brushRef ? `url(#${brush.brushRef})` : cssColor(brush.payload);
}

/** A shape hands on to those within it what it was told, and nothing else. */
function look(props: Props) {
  const told = new Set(props.propList as string[] | undefined);
  const own = (name: string, value: unknown) => (told.has(name) ? value : undefined);
  return {
    fill: own('fill', paint(props.fill as Brush)),
    'fill-opacity': own('fillOpacity', props.fillOpacity),
    'fill-rule': own('fillRule', props.fillRule === 0 ? 'evenodd' : 'nonzero'),
    stroke: own('stroke', paint(props.stroke as Brush)),
    'stroke-width': own('strokeWidth', props.strokeWidth),
    'stroke-opacity': own('strokeOpacity', props.strokeOpacity),
    'stroke-linecap': own('strokeLinecap', CAPS[Number(props.strokeLinecap)]),
    'stroke-linejoin': own('strokeLinejoin', JOINS[Number(props.strokeLinejoin)]),
    'stroke-dasharray': own('strokeDasharray', props.strokeDasharray),
  };
}

function gradient({ viewName, props }: ViewNode) {
  const tag = viewName.includes('Radial') ? 'radialGradient' : 'linearGradient';
  const stops = (props.gradient as number[]).flatMap((offset, index, all) =>
    index % 2 ? [] : [`<stop offset="${offset}" stop-color="${cssColor(all[index + 1])}"/>`],
  );
  const { name, x1, y1, x2, y2, cx, cy, fx, fy, rx, gradientUnits, gradientTransform } = props;
  const place = { id: name, x1, y1, x2, y2, cx, cy, fx, fy, r: rx, gradientUnits: UNITS[Number(gradientUnits ?? 0)] };
  const turn = gradientTransform && { gradientTransform: `matrix(${String(gradientTransform)})` };
  return `<${tag}${attributes({ ...place, ...(turn || {}) })}>${stops.join('')}</${tag}>`;
}

function shape(view: ViewNode): string {
  const { viewName, props, children } = view;
  if (props.gradient) return gradient(view);
  const kind = viewName.replace('RNSVG', '');
  const tag = TAGS[kind];
  if (!tag) return children.map(shape).join('');
  const all = {
    ...Object.fromEntries(SHAPE.map((name) => [name, [props[name]].flat()[0]])),
    ...look(props),
    id: props.name,
    transform: props.matrix && `matrix(${String(props.matrix)})`,
    'clip-path': props.clipPath && `url(#${props.clipPath})`,
    mask: props.mask && `url(#${props.mask})`,
  };
  const font = props.font as { fontSize?: unknown; fontFamily?: unknown; textAnchor?: unknown } | undefined;
  const text = { 'font-size': font?.fontSize, 'font-family': font?.fontFamily, 'text-anchor': font?.textAnchor };
  const content = props.content ? escapeText(String(props.content)) : children.map(shape).join('');
  return `<${tag}${attributes({ ...all, ...text })}>${content}</${tag}>`;
}

/** A vector drawing, as its package draws it. */
export function drawSvg({ props, children }: ViewNode) {
  const { minX, minY, vbWidth, vbHeight, align, meetOrSlice } = props;
  const viewBox = vbWidth ? [minX, minY, vbWidth, vbHeight].join(' ') : undefined;
  const fit = align ? `${align === 'none' ? 'none' : align} ${meetOrSlice === 1 ? 'slice' : 'meet'}` : undefined;
  const size = { width: '100%', height: '100%', viewBox, preserveAspectRatio: fit };
  return `<svg xmlns="http://www.w3.org/2000/svg"${attributes(size)}>${children.map(shape).join('')}</svg>`;
}
