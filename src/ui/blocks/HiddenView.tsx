import { BlurView, type BlurTint } from 'expo-blur';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  /** Stands sharp on the blur. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  blurStyle?: StyleProp<ViewStyle>;
  blurType?: BlurTint | '';
};

/** Laid over content that the user may not see. */
export const HiddenView = ({ children, style, blurStyle, blurType }: Props) => (
  <View style={[StyleSheet.absoluteFill, styles.layer, style]}>
    <BlurView tint={blurType || 'light'} intensity={40} style={[StyleSheet.absoluteFill, styles.blur, blurStyle]}>
      {children}
    </BlurView>
  </View>
);

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' },
  blur: {
    justifyContent: 'center',
    borderRadius: 16,
    overflow: 'hidden',
    // Android blurs only what was prepared for it, so a veil has to hide the rest.
    ...(Platform.OS === 'android' && { backgroundColor: 'rgba(255, 255, 255, 0.92)' }),
  },
});
