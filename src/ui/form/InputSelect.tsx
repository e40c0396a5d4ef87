import { useState, type ReactNode } from 'react';
import type { FramedProps } from './InputWrapper';
import { SelectOpener } from './SelectOpener';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';

type SelectProps = Omit<
  SelectSheetProps,
  'isOpen' | 'title' | 'valueField' | 'labelField' | 'chosen' | 'onChoose' | 'open' | 'close'
> & {
  /** Title of the sheet; the field's label when absent. */
  labelModal?: string;
  placeholder?: string;
  numberOfLines?: number;
  /** The options' fields to read in place of `value` and `label`. */
  valueField?: string;
  labelField?: string;
  /** Replaces the whole framed opener. */
  renderOpener?: (opener: { labelText: unknown; onPress: () => void }) => ReactNode;
};

/** One choice in a form, out of a list that opens in a sheet. */
export function InputSelect(props: FramedProps<SelectProps>) {
  const { input, options, label, labelModal = label } = props;
  const { valueField = 'value', labelField = 'label' } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);

  const value = input?.value;
  const chosen = options.findLast((option) => (option[valueField] || option.value) === value);

  return (
    <>
      {props.renderOpener ? (
        props.renderOpener({ labelText: value, onPress: open })
      ) : (
        <SelectOpener
          {...props}
          chosen={value ? String(chosen?.[labelField] || chosen?.label || '') : undefined}
          picture={value ? chosen?.icon : undefined}
          onPress={open}
        />
      )}
      <SelectSheet
        {...props}
        isOpen={isOpen}
        title={labelModal}
        valueField={valueField}
        labelField={labelField}
        chosen={value ? chosen : undefined}
        onChoose={(option) => {
          input?.onChange?.(option[valueField]);
          close();
        }}
        open={open}
        close={close}
      />
    </>
  );
}
