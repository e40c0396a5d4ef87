export interface DatePickerProps {
  /** The day that it starts on. */
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  title?: string;
  /** Such as "sv". Android and browsers write in their own. */
  language: string;
  /** The system's own words where it draws the buttons itself. */
  confirmText: string;
  cancelText: string;
  /** Called once, with the chosen day or, after a cancel, without one. */
  onClose: (day?: Date) => void;
}
