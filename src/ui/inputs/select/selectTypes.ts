import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { FieldInput, FieldMeta } from '../../form/fieldBinding';
import type { OptionRecord, OptionRowsProps } from '../../modal/OptionRows';

export type SelectOption = OptionRecord & { [own: string]: unknown };

type RowProps = OptionRowsProps<SelectOption>;
type Row = Parameters<NonNullable<RowProps['renderOption']>>[0];
type SelectEvents = Pick<Row, 'onOptionPress' | 'onClosePress'>;

type Shared = {
  options?: readonly SelectOption[];
  disabled?: boolean;
  inProgress?: boolean;
  placeholder?: string;
  numberOfLines?: number;
  /** Draws the right end of the options that are marked `isBeta`. */
  RHSChildren?: () => ReactNode;
  modalHeight?: number;
  'aria-label'?: string;
};

export type InputSelectProps = Shared & {
  /** Its value is an option, or a text that is the `value` of one. */
  input?: FieldInput;
  meta?: FieldMeta;
  /** Stands in the opener in place of the chosen option's label. */
  customLabel?: string;
  styleOpenerWrapper?: StyleProp<ViewStyle>;
  styleOpenerTextWrapper?: StyleProp<ViewStyle>;
  styleOpenerText?: StyleProp<TextStyle>;
  modalTitle?: string;
  modalDescription?: string;
  modalRenderOption?: RowProps['renderOption'];
  renderOpener?: (props: OpenerProps) => ReactNode;
  renderModal?: (props: SelectModalProps) => ReactNode;
};

export type OpenerProps = Omit<Shared, 'RHSChildren' | 'modalHeight'> & {
  value?: unknown;
  label?: string;
  selectedItem?: SelectOption;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  styleTextWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  rawProps: InputSelectProps;
};

export type SelectModalProps = Pick<Shared, 'options' | 'RHSChildren' | 'modalHeight'> &
  SelectEvents & {
    isVisible: boolean;
    title: string;
    description?: string;
    renderOption?: RowProps['renderOption'];
    rawProps: InputSelectProps;
  };
