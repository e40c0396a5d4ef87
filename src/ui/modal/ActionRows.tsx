import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../button/Touchable';
import { Border } from '../layout/Border';
import { H4, PS } from '../text/Text';
import { colors, sizes } from '../theme/theme';

export type ActionRowsProps = {
  text?: string;
  buttons?: readonly { label: string; onPress?: () => void }[];
  closeButtonText?: string;
  onClosePress?: () => void;
};

/** A text, what can be done about it, and last the way out. Only that one asks to close. */
export function ActionRows({
  text,
  buttons = [],
  closeButtonText,
  onClosePress,
  disabled,
}: ActionRowsProps & { disabled?: boolean }) {
  const drawRow = (label?: string, onPress?: () => void) => (
    <Touchable disabled={disabled} onPress={onPress} style={styles.row}>
      <H4 style={styles.label}>{label}</H4>
    </Touchable>
  );
  return (
    <>
      <PS style={styles.text}>{text}</PS>
      <Border />
      {Array.isArray(buttons) &&
        buttons.map(({ label, onPress }, index) => (
          <Fragment key={index}>
            {drawRow(label, onPress)}
            <Border />
          </Fragment>
        ))}
      {drawRow(closeButtonText, onClosePress)}
    </>
  );
}

const styles = StyleSheet.create({
  text: { width: '100%', padding: sizes.SPACING_BASE, textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
  row: { width: '100%', padding: sizes.SPACING_BASE },
  label: { textAlign: 'center', color: colors.TEXT_GREEN },
});
