// Follows ReactRootView.java, RCTKeyboardObserver.mm, RCTTextInputComponentView.mm
import type { Kit } from '.';
import type { ViewNode } from './views';

/** What a keyboard takes of the screen's height, and how much at least. */
const SHARE = 0.4;
const LEAST = 216;
/** How long it is on its way, in milliseconds. */
const TRAVEL = 250;

const isBox = ({ viewName }: ViewNode) => /TextInput/.test(viewName);

/** The on-screen keyboard. It is there while a text box has the focus. */
export function createKeyboard({ phone, views, clock, emit }: Kit) {
  const { platform, screen } = phone;
  const fullHeight = () => Math.max(Math.round(screen.height * SHARE), LEAST);
  let focused: ViewNode | undefined;
  let isOpen = false;
  const known = new Set<number>();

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
    views.screen().covered = isOpen ? fullHeight() : 0;
  }
  function open(isWanted: boolean) {
    if (isOpen === isWanted) return;
    isOpen = isWanted;
    cover();
    tell(isOpen ? 'Show' : 'Hide');
  }

  function focus(view?: ViewNode) {
    if (view?.tag === focused?.tag) return;
    const last = focused;
    focused = view;
    if (last) {
      views.tell(last, 'topEndEditing', {});
      views.tell(last, 'topBlur', {});
    }
    if (view) views.tell(view, 'topFocus', {});
    open(Boolean(view));
  }

  /** A box may ask for the focus as soon as it shows; one that has gone loses it. */
  function onMount() {
    const boxes = views.all().filter(isBox);
    const fresh = boxes.findLast(({ tag, props }) => props.autoFocus && !known.has(tag));
    for (const { tag } of boxes) known.add(tag);
    if (fresh) focus(fresh);
    else if (focused && !boxes.some(({ tag }) => tag === focused!.tag)) focus();
  }

  return {
    commands: {
      focus: (view: ViewNode) => isBox(view) && focus(view),
      blur: (view: ViewNode) => view.tag === focused?.tag && focus(),
    },
    onMount,
    onResize() {
      cover();
      if (isOpen) tell('Show');
    },
    onEvent({ props }: ViewNode, event: string) {
      // Android leaves this to JavaScript.
      if (platform === 'ios' && event === 'onScrollBeginDrag' && props.keyboardDismissMode === 'on-drag') focus();
    },
    /** The box that is typed into. */
    focused: () => focused?.tag,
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
