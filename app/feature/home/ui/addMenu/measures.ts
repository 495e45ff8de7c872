/** Of one item of a menu, in points. */
export const ITEM_HEIGHT = 68;
/** Keeps the menu above its button. */
export const ROOM_OF_BUTTON = 73;
