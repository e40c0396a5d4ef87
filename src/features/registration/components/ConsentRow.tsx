import type { ReactNode } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';
import { silent } from '#/platform/screenReader';
import { Pressable } from '#/ui/button/Pressable';
import { VyCheckboxGreenFilled } from '#/ui/checkbox/VyCheckboxGreenFilled';
import { PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  label: string;
  /** In place of the label's plain text. */
  children?: ReactNode;
  value: boolean;
  onChange: (value: boolean) => void;
  color?: ColorValue;
  isLarge?: boolean;
};

/** A box to tick, by a press anywhere on its row. To a screen reader the box is the control, beside the text's links. */
export const ConsentRow = ({ label, children = label, value, onChange, color, isLarge = false }: Props) => (
  <Pressable accessible={false} tabIndex={-1} isOn={value} onPress={() => onChange(!value)} style={styles.row}>
    <VyCheckboxGreenFilled
      accessibilityLabel={label}
      value={value}
      onChange={onChange}
      checkboxStyle={isLarge && [styles.large, value && styles.dark]}
    />
    <PS color={color} {...(children === label && silent)} style={styles.text}>
      {children}
    </PS>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, ...inRow, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_XS },
  text: { flexShrink: 1 },
  large: { width: 24, height: 24, borderRadius: sizes.RADIUS_M },
  dark: { borderColor: colors.BRAND_GREEN_DARK, backgroundColor: colors.BACKGROUND_GREEN_DARK },
});
