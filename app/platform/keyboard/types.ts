interface KeyboardFrame {
  height: number;
}
export interface KeyboardListeners {
  /** iOS tells before the keyboard moves, Android once it stands. */
  onShow?: (frame: KeyboardFrame) => void;
  onHide?: () => void;
}
