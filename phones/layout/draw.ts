import type { ViewNode } from '../native/views';
import { ARABIC_FONT, FONT_FILES, OWN_FONT } from './fonts';
import { ANDROID_INPUT } from './layOut';
import { fontSizeOf, type Run } from './paragraph';
import { cssColor, drawSvg, escapeText } from './drawSvg';
import { clips, inverse, multiply, type Matrix, type Placed, type Screen } from './screen';

type Props = ViewNode['props'];

const SIDES = ['Top', 'Right', 'Bottom', 'Left'];
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
const FITS: Record<string, string> = { contain: 'contain', stretch: 'fill', center: 'scale-down' };

/** What native code draws by itself, by its name. */
const OWN_DRAWINGS: [RegExp, string][] = [
  [/ExpoCamera/, 'background:#3b4340'],
  [/Maps/, 'background:#dfe8dc'],
  [/WebView/, 'background:#f4f4f4'],
  [/Video/, 'background:#101010'],
  [/Lottie/, 'background:repeating-linear-gradient(45deg,#0001 0 4px,#0000 4px 8px)'],
  [
    /ActivityIndicator|ProgressBar/,
    'border:3px solid #999;border-top-color:#0000;border-radius:50%;box-sizing:border-box',
  ],
];

const css = (rules: Record<string, unknown>) =>
  Object.entries(rules)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => `${name}:${String(value)}`)
    .join(';');
const points = (value: unknown) => (typeof value === 'number' ? `${value}px` : (value as string | undefined));

type Shadow = {
  offsetX: number;
  offsetY: number;
  blurRadius?: number;
  spreadDistance?: number;
  color?: number;
  inset?: boolean;
};

function shadows(
  { boxShadow, shadowColor, shadowOffset, shadowRadius, shadowOpacity, elevation }: Props,
  isAndroid: boolean,
) {
  const given = ((boxShadow ?? []) as Shadow[]).map(
    ({ offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color = 0xff000000, inset }) =>
      `${inset ? 'inset ' : ''}${offsetX}px ${offsetY}px ${blurRadius}px ${spreadDistance}px ${cssColor(color)}`,
  );
  if (isAndroid && elevation) given.push(`0 ${Number(elevation) / 2}px ${Number(elevation)}px #0004`);
  if (!isAndroid && shadowOpacity) {
    const { width = 0, height = 0 } = (shadowOffset ?? {}) as { width?: number; height?: number };
    const alpha = Math.round(Number(shadowOpacity) * 255) * 2 ** 24;
    const color = cssColor((Number(shadowColor ?? 0) & 0xffffff) + alpha);
    given.push(`${width}px ${height}px ${Number(shadowRadius ?? 3)}px ${color}`);
  }
  return given.join(',');
}

/** An edge's names, the narrowest first. */
const edgesOf = (side: string) => [side, { Left: 'Start', Right: 'End' }[side]];

const borderWidth = (props: Props, side: string) =>
  [...edgesOf(side), /Top|Bottom/.test(side) ? 'Vertical' : 'Horizontal', '']
    .map((edge) => props[`border${edge}Width`])
    .find((each) => typeof each === 'number');

function look({ props, viewName }: ViewNode, isAndroid: boolean) {
  const rules: Record<string, unknown> = {
    'background-color': typeof props.backgroundColor === 'number' ? cssColor(props.backgroundColor) : undefined,
    'box-shadow': shadows(props, isAndroid),
  };
  for (const side of SIDES) {
    const width = borderWidth(props, side);
    if (!width) continue;
    const color = [...edgesOf(side), '']
      .map((edge) => props[`border${edge}Color`])
      .find((each) => typeof each === 'number');
    rules[`border-${side.toLowerCase()}`] =
      `${width}px ${props.borderStyle ?? 'solid'} ${cssColor(color ?? 0xff000000)}`;
  }
  for (const corner of CORNERS) {
    const radius = props[`border${corner}Radius`] ?? props.borderRadius;
    const name = corner.replace(/(.)([LR])/, '$1-$2').toLowerCase();
    if (radius) rules[`border-${name}-radius`] = points(radius);
  }
  if (viewName.includes('LinearGradient')) {
    const [[x1, y1], [x2, y2]] = [(props.startPoint ?? [0.5, 0]) as number[], (props.endPoint ?? [0.5, 1]) as number[]];
    const angle = Math.atan2(y2! - y1!, x2! - x1!) + Math.PI / 2;
    const stops = (props.colors as number[]).map((color, index) => {
      const place = (props.locations as number[] | undefined)?.[index];
      return cssColor(color) + (place === undefined ? '' : ` ${place * 100}%`);
    });
    rules.background = `linear-gradient(${angle}rad,${stops.join(',')})`;
  }
  return css(rules);
}

function shadowOf({ textShadowColor, textShadowOffset, textShadowRadius }: Run['props']) {
  if (typeof textShadowColor !== 'number') return 'none';
  const { width = 0, height = 0 } = (textShadowOffset ?? {}) as Partial<Record<'width' | 'height', number>>;
  return `${width}px ${height}px ${Number(textShadowRadius ?? 0)}px ${cssColor(textShadowColor)}`;
}

const runStyle = ({ props }: Run, scale: number) =>
  css({
    'font-family': `'${String(props.fontFamily ?? OWN_FONT) in FONT_FILES ? String(props.fontFamily ?? OWN_FONT) : OWN_FONT}','${ARABIC_FONT}'`,
    'font-size': `${fontSizeOf(props) * scale}px`,
    color: typeof props.color === 'number' ? cssColor(props.color) : '#000',
    'letter-spacing': points(props.letterSpacing),
    'text-decoration': String(props.textDecorationLine ?? 'none'),
    'text-shadow': shadowOf(props),
  });

/** Each run stands where the layout has it. */
function drawText({ box }: Placed) {
  const { view, paragraph, frame } = box;
  if (!paragraph) return '';
  const { props } = view;
  const ownPadding = (name: string) =>
    view.viewName.startsWith('AndroidTextInput')
      ? edgesOf(name)
          .map((edge) => ANDROID_INPUT[`padding${edge}`])
          .find(Boolean)
      : 0;
  const side = (name: string, axis: string) =>
    Number(props[`padding${name}`] ?? props[`padding${axis}`] ?? props.padding ?? ownPadding(name) ?? 0) +
    Number(props[`border${name}Width`] ?? props.borderWidth ?? 0);
  const [left, right, top, bottom] = [
    side('Left', 'Horizontal'),
    side('Right', 'Horizontal'),
    side('Top', 'Vertical'),
    side('Bottom', 'Vertical'),
  ];
  const room = frame.width - left - right;
  const isInput = /TextInput/.test(view.viewName);
  const isCentred =
    props.textAlignVertical === 'center' || (isInput && !/Multiline/.test(view.viewName) && !props.multiline);
  const down = isCentred ? Math.max(0, (frame.height - top - bottom - paragraph.height) / 2) : 0;
  const isEmpty = isInput && !props.text;
  return paragraph.lines
    .flatMap((line) => {
      const align = String(props.textAlign ?? 'left');
      const indent = align === 'center' ? (room - line.width) / 2 : align === 'right' ? room - line.width : 0;
      return line.runs.map((run) => {
        const place = css({
          left: `${left + indent + run.x}px`,
          top: `${top + down + line.y}px`,
          'line-height': `${line.height}px`,
          height: `${line.height}px`,
        });
        const hint = isEmpty ? `;color:${cssColor(props.placeholderTextColor ?? 0xff999999)}` : '';
        const text = isInput && props.secureTextEntry && !isEmpty ? '•'.repeat(run.text.length) : run.text;
        return `<span style="${place};${runStyle(run, paragraph.scale)}${hint}">${escapeText(text)}</span>`;
      });
    })
    .join('');
}

function drawPicture({ props }: ViewNode) {
  const [source] = [props.source].flat() as { uri?: string }[];
  if (!source?.uri) return '';
  const address = escapeText(source.uri.replace(/^file:\/\//, 'http://phone'));
  const fit = FITS[String(props.resizeMode)] ?? 'cover';
  const style = `position:absolute;width:100%;height:100%;border-radius:inherit;object-fit:${fit}`;
  if (typeof props.tintColor !== 'number') return `<img src="${address}" style="${style}">`;
  const mask = `url('${address}') center/${fit === 'cover' ? 'cover' : 'contain'} no-repeat`;
  return `<div style="${style};background:${cssColor(props.tintColor)};mask:${mask}"></div>`;
}

function draw(placed: Placed, around: Matrix, isAndroid: boolean): string {
  const { box, matrix, inner } = placed;
  const { view, frame } = box;
  const own = OWN_DRAWINGS.find(([name]) => name.test(view.viewName))?.[1] ?? '';
  const style = css({
    width: `${frame.width}px`,
    height: `${frame.height}px`,
    transform: `matrix(${multiply(inverse(around), matrix).join(',')})`,
    opacity: view.props.opacity,
    overflow: clips(box) || /Image/.test(view.viewName) ? 'hidden' : 'visible',
  });
  const content = [
    view.viewName.startsWith('RNSVGSvgView') ? drawSvg(view) : '',
    view.viewName === 'RCTImageView' ? drawPicture(view) : '',
    drawText(placed),
    // The first view in a mask is its shape.
    ...inner.slice(view.viewName === 'RNCMaskedView' ? 1 : 0).map((child) => draw(child, matrix, isAndroid)),
  ];
  // A page would place them within the border.
  const [left = 0, top = 0] = ['Left', 'Top'].map((side) => borderWidth(view.props, side));
  const place = `left:${-left}px;top:${-top}px;width:${frame.width}px;height:${frame.height}px;border-radius:inherit`;
  const inside = left || top ? `<div style="${place}">${content.join('')}</div>` : content.join('');
  return `<div style="${style};${own};${look(view, isAndroid)}">${inside}</div>`;
}

/** The screen as a page that any browser shows. */
export function drawScreen({ drawn, size, keyboardHeight }: Screen) {
  const fonts = Object.keys(FONT_FILES).map(
    (name) => `@font-face{font-family:'${name}';src:url('http://phone/fonts/${encodeURIComponent(name)}')}`,
  );
  const { width, height, insets, platform } = size;
  const keyboard = `<div style="top:${height - keyboardHeight}px;width:100%;height:${keyboardHeight}px;background:#cdd0d6"></div>`;
  const bars =
    `<b style="top:0;height:${insets.top}px">${insets.top > 40 && platform === 'ios' ? '' : '9:41'}${platform === 'ios' && insets.top > 40 ? '<i class="notch"></i>' : ''}</b>` +
    `<b style="bottom:0;height:${insets.bottom}px">${insets.bottom > 40 ? '◁ ○ □' : '<i class="line"></i>'}</b>`;
  return `<!doctype html><meta charset="utf-8"><style>${fonts.join('')}
    body{margin:0;width:${width}px;height:${height}px;overflow:hidden;position:relative;background:#fff}
    div{position:absolute;left:0;top:0;box-sizing:border-box;transform-origin:0 0}
    svg{display:block}
    span{position:absolute;white-space:pre;text-rendering:geometricPrecision}
    body>b{position:absolute;left:0;right:0;overflow:hidden;display:flex;align-items:center;justify-content:center;
      gap:24px;font:600 14px '${OWN_FONT}';color:#fff;mix-blend-mode:difference}
    .notch{position:absolute;top:11px;width:110px;height:30px;border-radius:15px;background:#fff}
    .line{width:134px;height:5px;border-radius:3px;background:#fff}
  </style>${draw(drawn(), [1, 0, 0, 1, 0, 0], platform === 'android')}${keyboard}${bars}`;
}
