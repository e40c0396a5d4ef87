import { StyleSheet } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';

/** Lies unseen over a control that is switched off, so that a tap can tell why. */
export const TapCover = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable aria-label={label} onPress={onPress} style={StyleSheet.absoluteFill} />
);
