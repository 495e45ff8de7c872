/** What a form field holds: a text, or a stored number. An absent value counts as an empty text. */
type FieldValue = string | number | null | undefined;
export type Validator = (value: string) => boolean;

const toText = (value: FieldValue) => (value === null || value === undefined ? '' : String(value));

/** Reads the number at the start of a text; what follows it does not count. */
const passes = (check: (value: number) => boolean) => (value: FieldValue) => {
  const text = toText(value);
  return text === '' || check(Number.parseFloat(text));
};

export const isNotEmpty = (value: FieldValue) => toText(value).trim() !== '';
export const isNumber = passes(Number.isFinite);
export const lessThan = (limit: number) => passes((value) => value < limit);
export const moreThan = (limit: number) => passes((value) => value > limit);
export const max = (limit: number) => passes((value) => value <= limit);
export const min = (limit: number) => passes((value) => value >= limit);
export const isLessThanThousand = lessThan(1000);

const LOCAL_PART = /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*$/;
const DOMAIN_LABEL = /^[a-z\d]([a-z\d-]{0,61}[a-z\d])?$/i;
const TOP_LABEL = /^[a-z][a-z\d-]*[a-z\d]$/i;

/** An empty text passes: whether a field may be empty is asked by `isNotEmpty`. */
export function isEmail(value: FieldValue): boolean {
  const text = toText(value);
  if (text === '') return true;
  const at = text.lastIndexOf('@');
  const [local, labels] = [text.slice(0, at), text.slice(at + 1).split('.')];
  return (
    at > 0 &&
    text.length <= 254 &&
    local.length <= 64 &&
    LOCAL_PART.test(local) &&
    labels.length > 1 &&
    labels.every((label) => DOMAIN_LABEL.test(label)) &&
    TOP_LABEL.test(labels.at(-1) ?? '')
  );
}
