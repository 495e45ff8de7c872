/** Who had the focus in the browser, or wanted it while covered; the newest last. */
let history: { element: HTMLElement; wasLeft: boolean }[] = [];
const LENGTH = 20;
let isPointing = false;

export function remember(element: HTMLElement): void {
  history = [...history.filter((entry) => entry.element !== element), { element, wasLeft: false }].slice(-LENGTH);
}

/** Keys move about within it: a screen, or what covers one. When it goes, the focus returns to where it came from. */
const PAGE = '[role="main"], [aria-modal], [role="menu"]';

/** A text field only if somebody was typing there, as beside a "Clear" that goes with the text. */
const canTakeOver = (control: HTMLElement) =>
  control.matches('[tabindex="0"]') || history.some(({ element }) => element === control);

/** Of a control that went away while its page stays: the nearest one after it, or else before it. */
function findNeighbour(gone: HTMLElement, changes: MutationRecord[]): HTMLElement | undefined {
  let change: MutationRecord | undefined;
  // What it was removed from can go in the same moment.
  for (const each of changes) {
    const lost = change?.target ?? gone;
    if ([...each.removedNodes].some((node) => node.contains(lost))) change = each;
  }
  if (!change?.target.isConnected || gone.closest(PAGE)) return undefined;
  const before = change.previousSibling;
  const isAfter = (control: Node) =>
    !before?.isConnected || before.compareDocumentPosition(control) === Node.DOCUMENT_POSITION_FOLLOWING;
  for (let box = change.target as HTMLElement | null; box; box = box.parentElement) {
    const controls = [...box.querySelectorAll<HTMLElement>('input, textarea, [tabindex="0"]')].filter(canTakeOver);
    const neighbour = controls.find(isAfter) ?? controls.at(-1);
    if (neighbour || box.matches(PAGE)) return neighbour;
  }
  return undefined;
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
 * control, its neighbour, or the one from which it was reached, can be used again.
 */
export function keepFocus(): void {
  document.addEventListener('focusin', ({ target }) => remember(target as HTMLElement));
  // Escape leaves a field: it must not get the focus back and hold the user.
  const onKey = ({ key, target }: KeyboardEvent) => {
    if (key !== 'Escape' || !(target as HTMLElement).matches('input, textarea')) return;
    history = history.filter(({ element }) => element !== target);
  };
  document.addEventListener('keydown', onKey, true);
  document.addEventListener('pointerdown', () => (isPointing = true), true);
  for (const end of ['pointerup', 'pointercancel']) document.addEventListener(end, () => (isPointing = false), true);
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    const entry = history.find(({ element }) => element === target);
    if (entry && !relatedTarget && isPointing) entry.wasLeft = true;
  });
  new MutationObserver((changes) => {
    const last = history.at(-1);
    const isGone = last && !last.wasLeft && !last.element.isConnected;
    for (const entry of history) {
      if (!entry.element.isConnected) entry.element = findNeighbour(entry.element, changes) ?? entry.element;
    }
    const isFreed = ({ attributeName, target }: MutationRecord) =>
      attributeName !== null && (attributeName !== 'disabled' || target === last?.element);
    if (isGone || changes.some(isFreed)) giveBack();
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert', 'open'] });
}
