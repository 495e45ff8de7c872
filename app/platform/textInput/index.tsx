export { TextInput } from 'react-native';

/** The style of a field that grows with its text. */
export const GROWING = {};

/** For a list that belongs to a field. A phone leaves the field its keyboard while the list is touched. */
export const KEEPS_FOCUS = {};
/** For what stands below such a list. */
export const TAKES_FOCUS_LATE = {};
