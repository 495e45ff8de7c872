export interface AlertButton {
  text: string;
  onPress?: (() => void) | undefined;
  style?: 'cancel' | 'destructive' | 'default' | undefined;
}

/** Shows the system's dialog. Only its buttons close it; without any it has one that confirms. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
