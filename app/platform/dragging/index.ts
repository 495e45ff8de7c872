/** A phone gives a touch to the drag alone. */
export const keepForDrag = (_frame: unknown, _isDragging: () => boolean) => (): void => undefined;
