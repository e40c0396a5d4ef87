import { StyleSheet, View } from 'react-native';
import { Icon } from '#/ui/picture/Icon';
import { PulsatingElement } from '#/ui/PulsatingElement';
import { colors } from '#/ui/theme/theme';

const SIZE = 80;

export const BarcodelessGUIError = () => (
  <PulsatingElement>
    <View style={styles.circle}>
      <Icon name="warning" size={SIZE / 2} color={colors.TEXT_WHITE} />
    </View>
  </PulsatingElement>
);

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.BACKGROUND_ERROR_MEDIUM,
  },
});
