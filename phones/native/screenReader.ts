// Follows BaseViewManager.java, ReactAccessibilityDelegate.kt, AccessibilityInfoModule.kt
// Follows RCTViewComponentView.mm, RCTAccessibilityManager.mm
import type { PartContext } from '.';
import type { Placed } from '../layout/screen';
import { textOf } from '../layout/touch';
import type { ViewNode } from './views';

type Props = ViewNode['props'];

/** One stop on a reader's way over the screen. */
export type Stop = { view: ViewNode; name: string; isHeading: boolean };

const SEPARATOR = ', ';
const isParagraph = ({ viewName }: ViewNode) => viewName === 'RCTText';
/** They are read without being asked to. */
const CONTROL = /TextInput|Switch|DateTimePicker/;
const isControl = ({ viewName }: ViewNode) => CONTROL.test(viewName);

const wordsOf = (names: (string | undefined)[]) => names.filter(Boolean).join(SEPARATOR);
const labelOf = ({ accessibilityLabel }: Props) => (accessibilityLabel ? String(accessibilityLabel) : undefined);
const roleOf = ({ role, accessibilityRole }: Props) => role ?? accessibilityRole;

/** From top to bottom, and from left to right. */
const inOrder = (views: Placed[]) =>
  [...views].sort(({ box: a, matrix: at }, { box: b, matrix: from }) => {
    const [top, otherTop] = [at[5], from[5]];
    if (top + a.frame.height <= otherTop) return -1;
    if (otherTop + b.frame.height <= top) return 1;
    return at[4] - from[4] || top - otherTop;
  });

/** VoiceOver, as React Native's views answer it. */
const voiceOver = {
  isHidden: ({ accessibilityElementsHidden, opacity }: Props) =>
    Boolean(accessibilityElementsHidden) || (typeof opacity === 'number' && opacity < 0.01),

  nameOf({ box: { view }, inner }: Placed): string {
    const { props } = view;
    if (isControl(view)) return wordsOf([labelOf(props) ?? (props.placeholder as string), props.text as string]);
    const own = labelOf(props) ?? (isParagraph(view) ? textOf(view) : undefined);
    if (own) return own;
    const heard = inner.filter((each) => !each.box.view.props.accessibilityElementsHidden);
    return wordsOf(heard.map(voiceOver.nameOf));
  },
  valueOf: ({ accessibilityValue, accessibilityState }: Props) => {
    const { text, now, min = 0, max } = (accessibilityValue ?? {}) as Record<string, number | string | undefined>;
    const share = now === undefined || max === undefined ? '' : `${Math.round((100 * +now) / (+max - +min))}%`;
    const { busy } = (accessibilityState ?? {}) as { busy?: boolean };
    return wordsOf([busy ? 'busy' : '', String(text ?? share)]);
  },
  stops(placed: Placed): Stop[] {
    const { view } = placed.box;
    if (voiceOver.isHidden(view.props)) return [];
    if (view.props.accessible || isControl(view)) {
      const name = wordsOf([voiceOver.nameOf(placed), voiceOver.valueOf(view.props)]);
      return [{ view, name, isHeading: /^head/.test(String(roleOf(view.props))) }];
    }
    const modal = placed.inner.findLast((each) => each.box.view.props.accessibilityViewIsModal);
    return inOrder(modal ? [modal] : placed.inner).flatMap(voiceOver.stops);
  },
};

/** TalkBack, which finds more than it is told of: texts, and whatever has a name. */
const talkBack = {
  isHidden: ({ importantForAccessibility }: Props) => importantForAccessibility === 'no-hide-descendants',
  isReachable: (view: ViewNode) =>
    Boolean(view.props.accessible || view.props.focusable || view.props.onClick) || isControl(view),

  /** A view's description, which a state or a value is part of. */
  descriptionOf: ({ accessibilityValue, accessibilityState, ...props }: Props) => {
    const { text } = (accessibilityValue ?? {}) as { text?: string };
    const { busy } = (accessibilityState ?? {}) as { busy?: boolean };
    return wordsOf([labelOf(props), busy ? 'busy' : '', text]);
  },
  nameOf({ box: { view }, inner }: Placed): string {
    const { props } = view;
    if (isControl(view)) {
      const { text, placeholder, secureTextEntry, accessibilityHint } = props as Record<string, string | undefined>;
      const [name, shown] = [labelOf(props), text || placeholder];
      const hint = accessibilityHint === (name ?? shown) ? undefined : accessibilityHint?.trim();
      return wordsOf([secureTextEntry || !shown ? name : undefined, shown, hint]);
    }
    const own = talkBack.descriptionOf(props) || (isParagraph(view) ? textOf(view) : '');
    if (own) return own;
    const heard = inner.filter(({ box }) => !talkBack.isHidden(box.view.props) && !talkBack.isReachable(box.view));
    return wordsOf(inOrder(heard).map(talkBack.nameOf));
  },
  stops(placed: Placed, isWithinOther = false): Stop[] {
    const { view } = placed.box;
    if (talkBack.isHidden(view.props)) return [];
    const isReachable = talkBack.isReachable(view);
    const isRead = isReachable || (!isWithinOther && (isParagraph(view) || talkBack.descriptionOf(view.props)));
    const name = isRead ? talkBack.nameOf(placed) : '';
    const isHeading = /^head/.test(String(roleOf(view.props)));
    // One that says nothing is passed over, unless it is all that there is.
    const own = name || (isReachable && !placed.inner.length) ? [{ view, name, isHeading }] : [];
    return [
      ...own,
      ...inOrder(placed.inner).flatMap((each) => talkBack.stops(each, isWithinOther || (isReachable && !!name))),
    ];
  },
};

/** What the user of a screen reader hears and does. */
export function createScreenReader({ phone: { platform, hasScreenReader = false }, views }: PartContext) {
  const reader = platform === 'ios' ? voiceOver : talkBack;
  const said: string[] = [];
  /** What each live region said last. */
  const known = new Map<number, string>();
  let focused: number | undefined;

  const stops = () => reader.stops(views.screen().drawn());
  /** The first within what has the focus. */
  const focus = () => stops().find(({ view }) => around(view.tag).some(({ box }) => box.view.tag === focused));

  /** On Android the system speaks what comes to such a region, or changes there. */
  function listen() {
    const heard = new Map<number, string>();
    const note = (placed: Placed) => {
      const { props, tag } = placed.box.view;
      if (talkBack.isHidden(props)) return;
      if (/polite|assertive/.test(String(props.accessibilityLiveRegion))) heard.set(tag, talkBack.nameOf(placed));
      placed.inner.forEach(note);
    };
    note(views.screen().drawn());
    for (const [tag, words] of heard) if (words && words !== known.get(tag)) said.push(words);
    known.clear();
    for (const [tag, words] of heard) known.set(tag, words);
  }

  /** The native views around one, from within. */
  function around(tag: number | undefined, placed: Placed = views.screen().drawn()): Placed[] {
    if (placed.box.view.tag === tag) return [placed];
    for (const inner of placed.inner) {
      const found = around(tag, inner);
      if (found.length) return [...found, placed];
    }
    return [];
  }

  function stopOf(name: string) {
    const stop = stops().find((each) => each.name === name);
    if (stop) return stop.view;
    const all = stops().map((each) => each.name);
    throw new Error(`The screen reader finds no "${name}", but: ${all.join(' | ')}`);
  }

  const tell = (report: (isOn: boolean) => void) => report(hasScreenReader);
  const announce = (words: string) => void said.push(words);
  return {
    modules: {
      AccessibilityManager: {
        getCurrentVoiceOverState: tell,
        announceForAccessibility: announce,
        announceForAccessibilityWithOptions: announce,
      },
      AccessibilityInfo: { isTouchExplorationEnabled: tell, announceForAccessibility: announce },
      nativeFabricUIManager: {
        sendAccessibilityEvent(view: ViewNode, event: string) {
          if (event === 'focus' && around(view.tag).length) focused = view.tag;
        },
      },
    },
    onMount: platform === 'android' ? listen : undefined,

    /** Spoken without being asked for. */
    said,
    /** What it reads on its way over the screen. */
    stops,
    /** Where the app or the user has sent it last. */
    focus: () => focus()?.name,
    /** The user goes on to this. */
    moveTo: (name: string) => void (focused = stopOf(name).tag),
    /** VoiceOver's gesture for "back", which the innermost view takes that knows it. */
    escape() {
      const start = focused ?? stops()[0]?.view.tag;
      const taker = around(start).find(({ box }) => box.view.props.onAccessibilityEscape);
      if (!taker) throw new Error('Nothing here hears the gesture for "back"');
      views.tell(taker.box.view, 'topAccessibilityEscape', {});
    },
    /** Chooses one of the actions that a reader offers for a view. */
    act(name: string, actionName: string) {
      const view = stopOf(name);
      const actions = (view.props.accessibilityActions ?? []) as { name: string }[];
      if (!actions.some((action) => action.name === actionName)) throw new Error(`"${name}" can't ${actionName}`);
      views.tell(view, 'topAccessibilityAction', { actionName });
    },
  };
}
