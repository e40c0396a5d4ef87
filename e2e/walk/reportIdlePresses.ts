declare global {
  /** When something last happened on the page. */
  var happenedAt: number;
  /** Settled once something has followed the last press, or nothing for a while. */
  var outcome: Promise<void> | undefined;
}

/** Runs in the page. A map looks for what it shows once it has come to rest itself. */
export const hasRested = () => performance.now() - happenedAt > 700;

/** Runs in the page ahead of the app, to note each press on a control that nothing follows. */
export function reportIdlePresses() {
  const CONTROLS = 'button, [role=button], [role=link], [role=tab], [role=radio], [role=checkbox], [role=switch]';
  const IDLE =
    ':disabled, [aria-disabled=true], [aria-busy=true], [aria-selected=true], [role=radio][aria-checked=true]';
  /** Some cards stay for half a second, so that the press can be seen. */
  const MILLISECONDS = 800;
  const alive = new WeakSet<Element>();
  let pressed: Element | undefined;
  let settle = () => {};
  let timer = 0;

  /** Ends the wait for what the last press does. */
  function noteActivity() {
    globalThis.happenedAt = performance.now();
    clearTimeout(timer);
    if (pressed) alive.add(pressed);
    pressed = undefined;
    settle();
  }

  const { fetch } = globalThis;
  globalThis.fetch = (...request) => {
    noteActivity();
    return fetch(...request);
  };
  for (const event of ['scroll', 'play', 'pause']) addEventListener(event, noteActivity, { capture: true });

  /** A control looks pressed, whatever comes of it. */
  const isLook = ({ attributeName, target }: MutationRecord) =>
    /^(style|class)$/.test(attributeName ?? '') && pressed?.contains(target);
  const changes = new MutationObserver((all) => void (all.every(isLook) || noteActivity()));
  changes.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });

  const countLinks = () => globalThis.standIns?.linkOpener?.recorded.length;

  function watch({ target, detail: taps }: MouseEvent) {
    noteActivity();
    const control = (target as Element).closest<HTMLElement>(CONTROLS);
    // The second half of a double tap may be held back, and so may another press while the first is at work.
    if (!control || control.matches(IDLE) || taps > 1 || alive.has(control)) return;
    pressed = control;
    globalThis.outcome = new Promise((resolve) => (settle = resolve));
    const name = control.ariaLabel || control.innerText;
    const links = countLinks();
    timer = window.setTimeout(() => {
      // Without a network nothing can be tried again.
      if (links === countLinks() && navigator.onLine)
        watched.surprises.push(`A press on "${name}" changes nothing on ${watched.screen}`);
      noteActivity();
    }, MILLISECONDS);
  }
  addEventListener('click', watch, { capture: true });
}
