export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Shows the system's dialog. Any button closes it; without buttons it has an "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
