import { StyleSheet, View } from 'react-native';
import { Loader } from '#/ui/Loader';
import { circle } from '#/ui/theme/scaling';
import { ScanFrame } from './ScanFrame';

export const GUIBusy = () => (
  <ScanFrame>
    <View style={styles.disc}>
      <Loader size="large" />
    </View>
  </ScanFrame>
);

const styles = StyleSheet.create({
  /** Lets the spinner be seen on a white package. */
  disc: { ...circle(72), justifyContent: 'center', backgroundColor: 'rgba(16, 19, 24, 0.7)' },
});
