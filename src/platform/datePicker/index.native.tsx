import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Button, Modal, Platform, StyleSheet, View } from 'react-native';
import type { DatePickerProps } from './types';

export type * from './types';

/** Of days long ago the system's clock and the app's may differ by an hour, which would make another day at midnight. */
const atNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/** The system's date wheels, shown for as long as the component is. */
export function DatePickerDialog({ value, minimumDate, maximumDate, ...props }: DatePickerProps) {
  const Dialog = Platform.OS === 'ios' ? IosDialog : AndroidDialog;
  const days = { value: atNoon(value), minimumDate: atNoon(minimumDate), maximumDate: atNoon(maximumDate) };
  return <Dialog {...props} {...days} />;
}

const AndroidDialog = ({ value, minimumDate, maximumDate, onClose }: DatePickerProps) => (
  <DateTimePicker
    mode="date"
    display="spinner"
    value={value}
    minimumDate={minimumDate}
    maximumDate={maximumDate}
    onValueChange={(_event, day) => onClose(day)}
    onDismiss={() => onClose()}
  />
);

/** iOS has the wheels alone, which report each turn. */
function IosDialog({ value, minimumDate, maximumDate, title, language, onClose, ...texts }: DatePickerProps) {
  const [day, setDay] = useState(value);
  return (
    <Modal transparent animationType="slide" onRequestClose={() => onClose()}>
      <View style={styles.backdrop} onTouchEnd={() => onClose()} />
      <View style={styles.panel} accessibilityViewIsModal accessibilityLabel={title}>
        <View style={styles.buttons}>
          <Button title={texts.cancelText} onPress={() => onClose()} />
          <Button title={texts.confirmText} onPress={() => onClose(day)} />
        </View>
        <DateTimePicker
          mode="date"
          display="spinner"
          themeVariant="light"
          locale={language}
          value={day}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onValueChange={(_event, turned) => setDay(turned)}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1 },
  panel: {
    alignItems: 'center',
    paddingBottom: 24,
    backgroundColor: '#fff',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#0003',
  },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', padding: 8 },
});
