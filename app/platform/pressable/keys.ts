/** By the key, what it presses: React Native only presses buttons with the space bar, and no links in texts at all. */
const PRESSED_BY: Partial<Record<string, string>> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]',
};
/** Options that stand together, as those of a wheel or the days of a month. */
const GROUP = '[role=radiogroup], [role=group]';
const OPTION = '[role=radio], [role=checkbox]';
/** So many options an arrow goes on: among radios, and among the days of a month, which stand in weeks. */
const STEPS: Partial<Record<string, { radio: number; day: number }>> = {
  ArrowLeft: { radio: -1, day: -1 },
  ArrowRight: { radio: 1, day: 1 },
  ArrowUp: { radio: -1, day: -7 },
  ArrowDown: { radio: 1, day: 7 },
};

const optionsOf = (group: Element) => [...group.querySelectorAll<HTMLElement>(OPTION)];

/** Of several options Tab stops at one alone, there may be hundreds: where it is, or at the chosen one. */
function keepOneStop(): void {
  for (const group of document.querySelectorAll(GROUP)) {
    const options = optionsOf(group);
    const isHere = (option: HTMLElement) => option === document.activeElement;
    const stop = options.find(isHere) ?? options.find(({ ariaChecked }) => ariaChecked === 'true') ?? options[0];
    for (const option of options) option.tabIndex = option === stop ? 0 : -1;
  }
}

/** Gives whether there is an option to go to. One on a wheel is chosen when it comes to the middle. */
function moveFrom(option: HTMLElement, { radio, day }: { radio: number; day: number }): boolean {
  const options = optionsOf(option.closest(GROUP) ?? option);
  const isRadio = option.role === 'radio';
  const next = options[options.indexOf(option) + (isRadio ? radio : day)];
  next?.focus({ preventScroll: isRadio });
  if (isRadio) next?.scrollIntoView({ block: 'center', inline: 'nearest' });
  return next !== undefined;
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
    } else if (step !== undefined && control.matches(OPTION) && moveFrom(control, step)) {
      // Anywhere else the arrows scroll the page.
      event.preventDefault();
    }
  });
}
