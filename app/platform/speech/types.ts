export interface Speech {
  /** Waits for the phone's voice. False: it has none. */
  prepare(): Promise<boolean>;
  /** Shows where a voice can be had. */
  offerVoice(): Promise<void>;
  /** Speaks after whatever is being spoken; the language as in "en-US". */
  speak(text: string, language: string, listeners: SpeechListeners): void;
  /** Drops all that was to be spoken. */
  stop(): Promise<void>;
}

export interface SpeechListeners {
  onStart: () => void;
  /** The text was spoken or cut off. */
  onEnd: () => void;
  onError: () => void;
}
