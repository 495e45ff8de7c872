import { showAlert } from '@/platform/alert';
import { groups as texts } from '@/ui/texts/groups';
import type { SizeCheck } from '../model';

type Words = Record<'title' | 'subtitle', string>;

/** Lets a group grow: asks first if that ends its automatic posts, or says why it cannot. */
export function askToGrow(size: SizeCheck, tooLarge: Words, becomesLarge: Words, grow: () => void): void {
  if (size === 'fits') return grow();
  if (size === 'tooLarge') return showAlert(tooLarge.title, tooLarge.subtitle, [{ text: texts.ok }]);
  showAlert(becomesLarge.title, becomesLarge.subtitle, [
    { text: texts.cancel, style: 'cancel' },
    { text: texts.continue, onPress: grow },
  ]);
}
