import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { sizes } from '#/ui/theme/theme';

/** The way out at a sheet's foot, under a line. */
export const QuietAnswer = (props: ButtonProps) => (
  <>
    <Border style={styles.line} />
    <Button variant={BUTTON_VARIANTS.QUATERNARY} {...props} />
  </>
);

const styles = StyleSheet.create({
  line: { marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_XS },
});
