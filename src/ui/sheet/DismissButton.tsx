import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '../button/Button';
import { BUTTON_VARIANTS } from '../button/buttonSchema';
import { Border } from '../layout/Border';
import { sizes } from '../theme/theme';

/** The way out at a sheet's foot, under a line. */
export const DismissButton = (props: ButtonProps) => (
  <>
    <Border style={styles.line} />
    <Button variant={BUTTON_VARIANTS.QUATERNARY} {...props} />
  </>
);

const styles = StyleSheet.create({
  line: { marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_XS },
});
