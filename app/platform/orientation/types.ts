export type OrientationName = 'PORTRAIT' | 'PORTRAITUPSIDEDOWN' | 'LANDSCAPE';

/** How the phone is held, and which way the screen may turn. */
export interface ScreenOrientation {
  read(): Promise<OrientationName>;
  lock(to: 'PORTRAIT' | 'LANDSCAPE'): void;
  unlock(): void;
  /** Calls the listener after each turn. */
  onChange(listener: () => void): () => void;
}
