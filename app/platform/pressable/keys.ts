/** By the key, what it presses: React Native only presses buttons with the space bar, and no links in texts at all. */
const PRESSED_BY: Partial<Record<string, string>> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]',
};
const STEPS: Partial<Record<string, number>> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

const radiosOf = (group: Element) => [...group.querySelectorAll<HTMLElement>('[role=radio]')];

/** Of several options Tab stops at one alone, there may be hundreds: where it is, or at the chosen one. */
function keepOneStop(): void {
  for (const group of document.querySelectorAll('[role=radiogroup]')) {
    const radios = radiosOf(group);
    const isHere = (radio: HTMLElement) => radio === document.activeElement;
    const stop = radios.find(isHere) ?? radios.find((radio) => radio.ariaChecked === 'true') ?? radios[0];
    for (const radio of radios) radio.tabIndex = radio === stop ? 0 : -1;
  }
}

/** Arrows go on to the next option. One on a wheel is chosen by that. */
function moveFrom(radio: HTMLElement, step: number): void {
  const radios = radiosOf(radio.closest('[role=radiogroup]') ?? radio);
  const next = radios[radios.indexOf(radio) + step];
  next?.focus({ preventScroll: true });
  next?.scrollIntoView({ block: 'center', inline: 'nearest' });
}

/** What people expect of the keys on all controls, and browsers only do for their own. */
export function pressByKeys(): void {
  document.addEventListener('keydown', (event) => {
    const control = event.target as HTMLElement;
    const pressed = PRESSED_BY[event.key];
    const step = STEPS[event.key];
    if (event.key === 'Tab') keepOneStop();
    if (event.defaultPrevented) return;
    if (pressed !== undefined && control.matches(pressed)) {
      event.preventDefault();
      if (!event.repeat) control.click();
    } else if (step !== undefined && control.role === 'radio') {
      event.preventDefault();
      moveFrom(control, step);
    }
  });
}
