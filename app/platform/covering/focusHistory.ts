/** Who had the focus in the browser, or wanted it while covered; the newest last. */
let history: { element: HTMLElement; wasLeft: boolean }[] = [];
const LENGTH = 20;
let isPointing = false;

export function remember(element: HTMLElement): void {
  history = [...history.filter((entry) => entry.element !== element), { element, wasLeft: false }].slice(-LENGTH);
}

/** Nobody has the focus: it goes to who had it last and can be reached, unless the user has taken it away. */
function giveBack(): void {
  if (document.activeElement !== document.body) return;
  for (const { element, wasLeft } of [...history].reverse()) {
    if (!element.isConnected) continue;
    if (wasLeft) return;
    element.focus({ preventScroll: true });
    if (document.activeElement === element) return;
  }
}

/**
 * The browser drops the focus when the control that has it is disabled, covered or gone. Here it comes back, once that
 * control, or the one from which it was reached, can be used again.
 */
export function keepFocus(): void {
  document.addEventListener('focusin', ({ target }) => remember(target as HTMLElement));
  document.addEventListener('pointerdown', () => (isPointing = true), true);
  for (const end of ['pointerup', 'pointercancel']) document.addEventListener(end, () => (isPointing = false), true);
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    const entry = history.find(({ element }) => element === target);
    if (entry && !relatedTarget && isPointing) entry.wasLeft = true;
  });
  new MutationObserver((changes) => {
    const last = history.at(-1);
    const isGone = last && !last.wasLeft && !last.element.isConnected;
    const isFreed = ({ attributeName, target }: MutationRecord) =>
      attributeName !== null && (attributeName !== 'disabled' || target === last?.element);
    if (isGone || changes.some(isFreed)) giveBack();
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert', 'open'] });
}
