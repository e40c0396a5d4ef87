// Follows ReactRootView.java, RCTKeyboardObserver.mm, RCTTextInputComponentView.mm, ReactTextInputTextWatcher.kt
// Follows RCTBackedTextInputDelegateAdapter.mm, ReactEditTextInputConnectionWrapper.kt
// Follows Differentiator.cpp, MountItemDispatcher.kt
import type { PartContext } from '.';
import type { Placed } from '../layout/screen';
import type { ViewNode } from './views';

/** What a keyboard takes of the screen's height, and how much at least. */
const SHARE = 0.4;
const LEAST = 216;
/** How long it is on its way, in milliseconds. */
const TRAVEL = 250;

const isTextInput = ({ viewName }: ViewNode) => /TextInput/.test(viewName);

/** The native views around one. */
function wayTo(tag: number, { box, inner }: Placed): string | undefined {
  if (box.view.tag === tag) return '';
  for (const placed of inner) {
    const way = wayTo(tag, placed);
    if (way !== undefined) return `${box.view.tag} ${way}`;
  }
  return undefined;
}

/** What native code keeps of a text box. */
type Content = {
  text: string;
  /** How many signs are marked, and how many stand behind them or behind the cursor. */
  marked: number;
  behind: number;
  /** So many changes were told. Whatever React has made of an earlier text comes too late. */
  told: number;
};

/** The on-screen keyboard. It is there while a text box has the focus. */
export function createKeyboard({ phone, views, clock, emit }: PartContext) {
  const { platform, screen } = phone;
  const fullHeight = () => Math.max(Math.round(screen.height * SHARE), LEAST);
  let focused: ViewNode | undefined;
  let way: string | undefined;
  let isOpen = false;
  const known = new Set<number>();
  const contents = new Map<number, Content>();

  function contentOf({ tag }: ViewNode) {
    const text = String(views.all().find((view) => view.tag === tag)?.props.text ?? '');
    if (!contents.has(tag)) contents.set(tag, { text, marked: 0, behind: 0, told: 0 });
    return contents.get(tag)!;
  }
  function change(view: ViewNode, text: string) {
    const content = contentOf(view);
    Object.assign(content, { text, marked: 0, told: content.told + 1 });
    views.tell(view, 'topChange', { text, eventCount: content.told });
  }

  /** Android leaves out the system's bar, on which the keyboard stands, and tells of nothing that is still to come. */
  function tell(name: 'Show' | 'Hide') {
    const { width, height, insets } = screen;
    const full = fullHeight();
    const taken = name === 'Show' ? full : 0;
    if (platform === 'android') {
      const endCoordinates = { screenX: 0, screenY: height - taken, width, height: taken && taken - insets.bottom };
      return void clock.add(
        () => emit(`keyboardDid${name}`, { endCoordinates, easing: 'keyboard', duration: 0 }),
        TRAVEL,
      );
    }
    const payload = {
      endCoordinates: { screenX: 0, screenY: height - taken, width, height: full },
      ...{ easing: 'keyboard', duration: TRAVEL, isEventFromThisApp: true },
    };
    clock.add(() => emit(`keyboardWill${name}`, payload)); // after the code that has asked for it
    clock.add(() => emit(`keyboardDid${name}`, payload), TRAVEL);
  }
  function cover() {
    views.screen().keyboardHeight = isOpen ? fullHeight() : 0;
  }
  function open(isWanted: boolean) {
    if (isOpen === isWanted) return;
    isOpen = isWanted;
    cover();
    tell(isOpen ? 'Show' : 'Hide');
  }

  function focus(view?: ViewNode, isInWindow = true) {
    if (view?.tag === focused?.tag) return;
    const last = focused;
    focused = view;
    way = view && wayTo(view.tag, views.screen().drawn());
    if (last) {
      views.tell(last, 'topEndEditing', {});
      views.tell(last, 'topBlur', {});
    }
    if (view) {
      const content = contentOf(view);
      Object.assign(content, { marked: view.props.selectTextOnFocus ? content.text.length : 0, behind: 0 });
      views.tell(view, 'topFocus', {});
    }
    if (isInWindow) open(Boolean(view));
  }

  /** A box may ask for the focus as soon as it shows. One that has gone, or gets into another native view, loses it. */
  function onMount() {
    const boxes = views.all().filter(isTextInput);
    const fresh = boxes.findLast(({ tag, props }) => props.autoFocus && !known.has(tag));
    for (const { tag } of boxes) known.add(tag);
    if (fresh) focus(fresh);
    else if (focused && wayTo(focused.tag, views.screen().drawn()) !== way) focus();
  }

  return {
    commands: {
      // Android carries out commands first. A box that has yet to come gets the focus, but no keyboard.
      focus: (view: ViewNode) => isTextInput(view) && focus(view, platform === 'ios' || known.has(view.tag)),
      blur: (view: ViewNode) => view.tag === focused?.tag && focus(),
      setTextAndSelection(view: ViewNode, told: number, text: string | null) {
        const content = contentOf(view);
        if (text !== null && told >= content.told) content.text = text;
      },
    },
    onMount,
    onResize() {
      cover();
      if (isOpen) tell('Show');
    },
    onEvent(view: ViewNode, event: string, payload: object) {
      // Android leaves this to JavaScript.
      if (platform === 'ios' && event === 'onScrollBeginDrag' && view.props.keyboardDismissMode === 'on-drag') focus();
      // Who touches the box again puts the cursor there.
      if (event === 'onTouchEnd' && view.tag === focused?.tag) {
        const [{ locationX }] = (payload as { changedTouches: [{ locationX: number }] }).changedTouches;
        const isInFront = locationX < views.boundsOf(view).width / 2;
        Object.assign(contentOf(view), { marked: 0, behind: isInFront ? contentOf(view).text.length : 0 });
        open(true);
      }
    },
    /** The box that is typed into. */
    focused: () => focused?.tag,
    /** Puts a whole text into the box, as a suggestion does. */
    fill: (text: string) => focused && change(focused, text),
    /** A sign, or "Backspace". */
    pressKey(key: string) {
      if (!focused || !isOpen) throw new Error('No keyboard is open');
      const view = focused;
      const { text, marked, behind } = contentOf(view);
      const maxLength = Number(view.props.maxLength ?? Infinity);
      const isDeletion = key === 'Backspace';
      const end = text.length - behind;
      const start = Math.max(end - (isDeletion ? marked || 1 : marked), 0);
      const isTaken = isDeletion ? end > start : text.length - (end - start) < maxLength;
      const next = text.slice(0, start) + (isDeletion ? '' : key) + text.slice(end);
      const tellKey = () => views.tell(view, 'topKeyPress', { key });
      const tellChange = () => isTaken && (platform === 'ios' || next !== text) && change(view, next);
      // Android's keyboards write within a batch, whose key is told at its end. An iPhone tells of each deletion twice.
      const isKeyLast = platform === 'android' && !isDeletion;
      if (!isKeyLast) tellKey();
      if (platform === 'ios' && isDeletion && isTaken) tellKey();
      tellChange();
      if (isKeyLast) tellKey();
    },
    /** The key at its lower right. */
    pressEnter() {
      if (!focused) throw new Error('No keyboard is open');
      const { tag } = focused;
      const { props } = views.all().find((view) => view.tag === tag)!;
      if (props.submitBehavior === 'newline') throw new Error('This box begins a new line');
      views.tell(focused, 'topSubmitEditing', { text: props.text });
      if (props.submitBehavior === 'blurAndSubmit' && focused?.tag === tag) focus();
    },
    /** Android's Back closes it, and leaves the box its focus. */
    goBack() {
      const wasOpen = isOpen;
      open(false);
      return wasOpen;
    },
  };
}
