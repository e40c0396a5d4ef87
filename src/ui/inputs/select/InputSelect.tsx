import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isRecord } from '#/core/data/isRecord';
import { withInputWrapper, withInputWrapperCompact } from '../withInputWrapper';
import { Modal } from './Modal';
import { Opener } from './Opener';
import type { InputSelectProps, OpenerProps, SelectModalProps, SelectOption } from './selectTypes';

/** A text names one of the options; a record with a value is the chosen option itself. */
function findChosen(value: unknown, options?: readonly SelectOption[]): SelectOption | undefined {
  if (!Array.isArray(options)) return undefined;
  if (typeof value === 'string') return options.find((option) => option.value === value);
  return isRecord(value) && value.value ? value : undefined;
}

const drawOpener = (props: OpenerProps) => <Opener {...props} />;
const drawModal = (props: SelectModalProps) => <Modal {...props} />;

/** One choice out of a list that opens in a sheet. */
export function InputSelect(props: InputSelectProps) {
  const { input = {}, options, customLabel, modalTitle = 'MODAL TITLE', disabled = false, inProgress = false } = props;
  const { renderOpener = drawOpener, renderModal = drawModal } = props;
  const [isVisible, setIsVisible] = useState(false);
  const selectedItem = findChosen(input.value, options);

  const open = () => {
    setIsVisible(true);
    input.onFocus?.();
  };
  const close = () => {
    setIsVisible(false);
    input.onBlur?.();
  };
  const choose = (option: SelectOption) => {
    input.onChange?.(option);
    close();
  };

  return (
    <>
      {renderOpener({
        value: input.value,
        label: customLabel || selectedItem?.label,
        selectedItem,
        options,
        disabled,
        inProgress,
        placeholder: props.placeholder,
        numberOfLines: props.numberOfLines,
        'aria-label': props['aria-label'],
        onPress: open,
        style: props.styleOpenerWrapper,
        styleTextWrapper: props.styleOpenerTextWrapper,
        styleText: props.styleOpenerText,
        rawProps: props,
      })}
      {renderModal({
        isVisible,
        options,
        onOptionPress: choose,
        onClosePress: close,
        title: modalTitle,
        description: props.modalDescription,
        renderOption: props.modalRenderOption,
        modalHeight: props.modalHeight,
        RHSChildren: props.RHSChildren,
        rawProps: props,
      })}
    </>
  );
}

export const InputSelectWrapped = withInputWrapper(InputSelect);
export const InputSelectWrappedCompact = withInputWrapperCompact((props: InputSelectProps) => (
  <InputSelect {...props} styleOpenerText={[styles.atEnd, props.styleOpenerText]} />
));

const styles = StyleSheet.create({ atEnd: { textAlign: 'right' } });
