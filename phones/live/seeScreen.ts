import type { Frame } from '../layout/layOut';
import { boundsOf, overlap, SCROLLS, type Placed, type Screen } from '../layout/screen';
import { createHitTest, textOf } from '../layout/touch';
import type { ViewNode } from '../native/views';
import type { RunningApp } from '../startApp';

/** A view as it is drawn. */
type Sight = {
  view: ViewNode;
  placed: Placed;
  /** What is to be seen of it, if nothing lies over it. */
  seen: Frame;
  /** How much it hides of what lies behind it. */
  cover: number;
  /** Where the views after those within it begin. */
  end: number;
};

type Thing = { words: string; x: number; y: number; isButton: boolean };

const FIELD = /TextInput/;
/** What native code fills by itself. */
const FILLED = /ExpoCamera|MapView|WebView|Video/;
/** Of the screen's room: a half-open view that takes more is a shade behind a sheet. */
const SHADE = 0.6;
/** In points: things whose middles differ by less stand beside each other. */
const ROW = 12;

const middleOf = ({ x, y, width, height }: Frame) => ({ x: Math.round(x + width / 2), y: Math.round(y + height / 2) });
const isTextView = ({ view }: Sight) => view.viewName === 'RCTText';
const isField = ({ view }: Sight) => FIELD.test(view.viewName);

/** From back to front. */
function sightsOf(screen: Screen) {
  const sights: Sight[] = [];
  function note(placed: Placed, opacity: number) {
    const { view, frame } = placed.box;
    const { backgroundColor, opacity: own } = view.props;
    const shown = opacity * Number(own ?? 1); // React gives null for one that it takes away
    if (!shown) return;
    const seen = overlap(overlap(boundsOf(placed.matrix, frame), placed.clip), screen.room());
    const color = FILLED.test(view.viewName) ? 1 : (Number(backgroundColor ?? 0) >>> 24) / 255;
    const sight = { view, placed, seen, cover: color * shown, end: 0 };
    sights.push(sight);
    for (const inner of placed.inner) note(inner, shown);
    sight.end = sights.length;
  }
  note(screen.drawn(), 1);
  return sights;
}

type State = Partial<Record<'checked' | 'selected' | 'disabled' | 'expanded' | 'busy', boolean | 'mixed'>>;

function stateOf({ props }: ViewNode, isFocused = false) {
  const { checked, selected, disabled, expanded, busy } = (props.accessibilityState ?? {}) as State;
  const words = [
    isFocused && 'focused',
    checked !== undefined && (checked ? 'checked' : 'not checked'),
    selected && 'selected',
    disabled && 'disabled',
    expanded !== undefined && (expanded ? 'open' : 'closed'),
    busy && 'busy',
  ];
  return words.some(Boolean) ? ` (${words.filter(Boolean).join(', ')})` : '';
}

function describeField(view: ViewNode, isFocused: boolean) {
  const { accessibilityLabel, testID, placeholder, text, secureTextEntry } = view.props;
  const value = secureTextEntry ? '•'.repeat(String(text ?? '').length) : (text ?? '');
  return `{${accessibilityLabel ?? testID ?? placeholder}: "${value}"}${stateOf(view, isFocused)}`;
}

/** A button's texts, and its name for a screen reader where that is another one. */
function describeButton(view: ViewNode, texts: string[]) {
  const { accessibilityLabel: label, testID } = view.props;
  const shown = texts.filter((text) => text.trim()).join(' | ');
  const heard = label && label !== shown ? `"${label}"` : '';
  return `[${[shown, heard].filter(Boolean).join(' = ') || (testID ?? '')}]${stateOf(view)}`;
}

/** Each row of the screen in a line. What has no name of its own has its place beside it. */
function writeRows(things: Thing[]) {
  const rows: Thing[][] = [];
  for (const thing of things.sort((one, other) => one.y - other.y)) {
    const row = rows.at(-1);
    if (row && thing.y - row[0]!.y < ROW) row.push(thing);
    else rows.push([thing]);
  }
  const isUnclear = ({ words, isButton }: Thing) =>
    isButton && (words.startsWith('[]') || things.filter((other) => other.words === words).length > 1);
  return rows.map((row) =>
    row
      .sort((one, other) => one.x - other.x)
      .map((thing) => thing.words + (isUnclear(thing) ? ` at ${thing.x} ${thing.y}` : ''))
      .join('   '),
  );
}

/** What the app's user can read and press now, from top to bottom. */
export function seeScreen({ views, gestures, keyboard }: RunningApp) {
  const screen = views.screen();
  const hitTest = createHitTest(screen, gestures.hasTap);
  const sights = sightsOf(screen);
  const isButton = ({ placed: { box }, view }: Sight) => hitTest.isButton(box) && !SCROLLS.test(view.viewName);
  const isCovered = ({ seen, end }: Sight) => {
    const { x, y } = middleOf(seen);
    return sights.slice(end).some(({ cover, seen: over }) => {
      const isOver = x >= over.x && y >= over.y && x <= over.x + over.width && y <= over.y + over.height;
      return isOver && cover > 0.9;
    });
  };
  const { width, height } = screen.size;
  const shade = sights.findLastIndex(
    ({ cover, seen }) => cover > 0.15 && cover <= 0.9 && seen.width * seen.height > SHADE * width * height,
  );

  const things: Thing[] = [];
  const behind: string[] = [];
  let next = 0;
  for (const [index, sight] of sights.entries()) {
    if (index < next) continue;
    const { view, seen, end } = sight;
    const inner = sights.slice(index + 1, end);
    const isWhole = isButton(sight) && !inner.some((each) => isButton(each) || isField(each));
    const [filled] = FILLED.exec(view.viewName) ?? [];
    let words = filled && `<${filled}>`;
    if (isField(sight)) words = describeField(view, keyboard.focused() === view.tag);
    else if (isWhole)
      words = describeButton(
        view,
        [sight, ...inner].filter(isTextView).map((each) => textOf(each.view)),
      );
    else if (isTextView(sight)) words = textOf(view);
    if (isWhole) next = end;
    if (!words?.trim() || seen.width < 1 || seen.height < 1 || isCovered(sight)) continue;
    if (index < shade) behind.push(words);
    else things.push({ words, ...middleOf(seen), isButton: isWhole });
  }

  const goesOn = sights.some((sight) => {
    const { view, placed, seen } = sight;
    if (!SCROLLS.test(view.viewName) || seen.height < height / 4 || isCovered(sight)) return false;
    const rest = screen.contentOf(placed.box).height - placed.box.frame.height - screen.offsetOf(placed.box).y;
    return rest > 1;
  });
  return [
    ...writeRows(things),
    ...(goesOn ? ['↓ more below'] : []),
    ...(behind.length ? [`Behind the shade: ${behind.join(' | ')}`] : []),
  ].join('\n');
}
