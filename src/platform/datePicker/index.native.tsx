import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Button, Modal, Platform, StyleSheet, View } from 'react-native';
import type { DatePickerProps } from './types';

export type * from './types';

/** The system's date wheels, shown for as long as the component is. */
export const DatePickerDialog = (props: DatePickerProps) =>
  Platform.OS === 'ios' ? <IosDialog {...props} /> : <AndroidDialog {...props} />;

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
