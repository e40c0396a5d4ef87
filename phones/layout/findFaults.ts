import { fontFace } from './fonts';
import type { Box, Frame } from './layOut';
import { fontSizeOf } from './paragraph';
import { isShown, SCROLLS, slopOf, type Screen } from './screen';
import { describe, withParents, type HitTest } from './touch';

/** A finger needs this much, in points. */
const TARGET = 40;
/** What a rounding or the edge of a letter may take. */
const SLIGHT = 1;

/** What is wrong with a text's room. */
function faultOfText({ view, paragraph, frame }: Box, platform: string) {
  const text = paragraph?.lines.flatMap(({ runs }) => runs.map((run) => run.text)).join('');
  if (!paragraph || !text?.trim() || /TextInput/.test(view.viewName)) return undefined;
  if (paragraph.isTorn) return 'breaks a word';
  if (frame.height + SLIGHT < paragraph.height) return `is ${paragraph.height - frame.height} points too low`;
  const paddingOf = (edge: string) =>
    Number(view.props[`padding${edge}`] ?? view.props.paddingVertical ?? view.props.padding ?? 0);
  const room = frame.height - paddingOf('Top') - paddingOf('Bottom');
  if (platform === 'ios' && paragraph.lines.length > 1 && room < paragraph.height)
    return 'loses its last line to a rounding';
  const [first] = paragraph.lines;
  const above = first!.runs.map(({ text, props }) => {
    const size = fontSizeOf(props) * paragraph.scale;
    return fontFace(props.fontFamily as string).measure(text).top * size - first!.baseline;
  });
  // An iPhone draws a text's letters within its view only.
  const lost = Math.max(...above) - paddingOf('Top');
  return platform === 'ios' && lost > SLIGHT ? `loses ${lost.toFixed(1)} points of its first line` : undefined;
}

/** Whether the list around a view can bring it out from under a bar that lies over the list. */
function canScrollClear(screen: Screen, box: Box, bar: Box) {
  const list = withParents(box).find(({ view }) => SCROLLS.test(view.viewName));
  if (!list || withParents(bar).includes(list)) return false;
  const [own, over] = [box, bar].map(screen.boundsOf) as [Frame, Frame];
  if (over.height + own.height > list.frame.height) return false; // nothing of the list is left beside it
  const above = screen.offsetOf(list).y;
  const below = screen.contentOf(list).height - list.frame.height - above;
  return over.y + over.height - own.y <= above || own.y + own.height - over.y <= below;
}

/** What a user can't read or press on a screen. */
export function findFaults(screen: Screen, { isButton, reach }: HitTest) {
  const faults: string[] = [];
  const { width, height, platform } = screen.size;
  const holdsButton = (box: Box): boolean => isButton(box) || box.children.some(holdsButton);
  const isLayer = (box: Box) => {
    if (!holdsButton(box)) return false;
    const bounds = screen.boundsOf(box);
    return bounds.width * bounds.height > 0.6 * width * height;
  };

  for (const box of screen.boxes().filter(isShown)) {
    const report = (fault?: string) => fault && faults.push(`"${describe(box.view)}" ${fault}`);
    report(faultOfText(box, platform));
    if (!isButton(box) || box.view.props.accessible === false || SCROLLS.test(box.view.viewName)) continue;
    // A text box may leave presses to its row.
    const isOff = withParents(box).some(({ view }) => view.props.pointerEvents === 'none');
    if (isOff && /TextInput/.test(box.view.viewName)) continue;

    const { isOutside, obstacle } = reach(box);
    const parents = withParents(box).slice(1);
    const isUnderKeyboard = screen.keyboardHeight && screen.boundsOf(box).y + box.frame.height > screen.room().height;
    const isScrolled = parents.some(({ view }) => SCROLLS.test(view.viewName));
    if (isOutside && !isOff && !isUnderKeyboard && !isScrolled) report('lies outside');
    // A sheet's shade lies over everything, and its sheet over that.
    const isLaidOver =
      obstacle && !isLayer(box) && !withParents(obstacle).some((over) => !parents.includes(over) && isLayer(over));
    if (isLaidOver && !canScrollClear(screen, box, obstacle)) {
      report(`lies under "${describe(obstacle.view)}"`);
    }
    const { top, right, bottom, left } = slopOf(box.view.props.hitSlop as number);
    const size = [box.frame.width + left + right, box.frame.height + top + bottom];
    if (Math.min(...size) < TARGET - SLIGHT)
      report(`is only ${size.map(Math.round).join(' × ')} for a finger, which needs ${TARGET} × ${TARGET}`);
  }
  return [...new Set(faults)];
}
