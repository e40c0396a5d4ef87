export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
  /** Only a browser's dialog can carry it. */
  testID?: string;
}

/** Shows the system's dialog. Any button closes it; without buttons it has an "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
