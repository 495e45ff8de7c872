import type { UnknownAction } from 'redux';

/** A creator for the few actions whose fields stand beside their type, not in a payload. */
export function createFlatAction<Fields extends object>(type: string) {
  const create = (fields: Fields) => ({ ...fields, type });
  const match = (action: UnknownAction): action is ReturnType<typeof create> => action.type === type;
  return Object.assign(create, { type, match });
}
