import { Fragment, type ComponentType, type Key, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../button/Touchable';
import { Border } from '../layout/Border';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H5, type TextProps } from '../text/Text';
import { inRow, sizes } from '../theme/theme';

export type OptionRecord = { value?: unknown; label?: string; icon?: PictureSource; isBeta?: boolean };

type Events<Option> = { onOptionPress: (option: Option) => void; onClosePress: () => void };

export type OptionRowsProps<Option extends OptionRecord> = Partial<Events<Option>> & {
  /** The options. */
  children?: readonly Option[];
  /** Tells the options apart; by default their `value` does. */
  keyExtractor?: (option: Option) => unknown;
  /** Draws the rows in place of the kit's. It has to call what a press on them shall do. */
  renderOption?: (row: Events<Option> & { option: Option; index: number; list: readonly Option[] }) => ReactNode;
  /** Draws the right end of the options that are marked `isBeta`. */
  RHSChildren?: () => ReactNode;
};

const doNothing = () => undefined;

/** A press on an option chooses it and asks to close the list. */
export function OptionRows<Option extends OptionRecord>({
  children: list,
  keyExtractor = ({ value }) => value,
  renderOption,
  RHSChildren,
  onOptionPress = doNothing,
  onClosePress = doNothing,
  Label = H5,
}: OptionRowsProps<Option> & { Label?: ComponentType<TextProps> }) {
  if (!Array.isArray(list)) return null;

  const drawRow = (option: Option) => (
    <Touchable
      style={styles.row}
      onPress={() => {
        onOptionPress(option);
        onClosePress();
      }}
    >
      {option.icon ? <Illustration source={option.icon} style={styles.icon} /> : null}
      {option.label ? <Label style={styles.label}>{option.label}</Label> : null}
      {option.isBeta && RHSChildren?.()}
    </Touchable>
  );
  return (list as readonly Option[]).map((option, index) => (
    <Fragment key={keyExtractor(option) as Key}>
      {index > 0 && <Border />}
      {renderOption ? renderOption({ option, index, list, onOptionPress, onClosePress }) : drawRow(option)}
    </Fragment>
  ));
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: 48,
    ...inRow,
    paddingVertical: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
  },
  icon: { width: 24, height: 16, marginRight: sizes.SPACING_XS },
  label: { flex: 1 },
});
