import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
  type Node,
} from 'yoga-layout/load';
import type { ViewNode } from '../native/views';

/** `space-between` is `SpaceBetween` to Yoga. */
const nameOf = (word: string) => word.replace(/(^|-)\w/g, (letter) => letter.at(-1)!.toUpperCase());

const WORDS = {
  alignContent: Align,
  alignItems: Align,
  alignSelf: Align,
  display: Display,
  flexDirection: FlexDirection,
  flexWrap: { ...Wrap, Nowrap: Wrap.NoWrap },
  justifyContent: Justify,
  overflow: Overflow,
  position: PositionType,
};

const PLAIN = /^(flex|flexGrow|flexShrink|flexBasis|aspectRatio|(min|max)?(w|W)idth|(min|max)?(h|H)eight)$/;
const EDGED =
  /^(margin|padding|border|inset)?(Left|Top|Right|Bottom|Start|End|Horizontal|Vertical|Inline|Block|InlineStart|InlineEnd|BlockStart|BlockEnd)?(Width)?$/;
const PLACES = /^(left|top|right|bottom|start|end)$/;
const GAPS: Record<string, Gutter> = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };

const EDGES: Record<string, Edge> = {
  ...(Edge as unknown as Record<string, Edge>),
  Inline: Edge.Horizontal,
  Block: Edge.Vertical,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  BlockStart: Edge.Top,
  BlockEnd: Edge.Bottom,
};

/** Gives a node of the layout engine what its view's properties say of layout. */
export function setStyle(node: Node, props: ViewNode['props']) {
  const set = (name: string, ...args: unknown[]) =>
    (node[`set${name}` as keyof Node] as (...given: unknown[]) => void)(...args);

  for (const [name, value] of Object.entries(props)) {
    if (value === null || value === undefined) continue;
    const words = WORDS[name as keyof typeof WORDS] as Record<string, number> | undefined;
    const length = typeof value === 'string' && /^-?[\d.]+$/.test(value) ? Number(value) : value;
    if (words) {
      set(name === 'position' ? 'PositionType' : nameOf(name), words[nameOf(String(value))]);
    } else if (PLAIN.test(name)) set(nameOf(name), length);
    else if (PLACES.test(name)) set('Position', EDGES[nameOf(name)], length);
    else if (name in GAPS) set('Gap', GAPS[name], length);
    else if (/^(margin|padding|border\w*Width|inset)/.test(name)) {
      const [, kind, edge = 'All', isWidth] = name.match(EDGED) ?? [];
      if (kind && (kind === 'border') === Boolean(isWidth)) {
        set(kind === 'inset' ? 'Position' : nameOf(kind), EDGES[edge], length);
      }
    }
  }
}
