import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { BottomOptionsModal } from '../../sheet/BottomOptionsModal';
import type { SelectOption } from '../select/selectTypes';
import { CountrySelector } from './CountrySelector';

type Props = {
  value?: unknown;
  onChange?: (option: SelectOption) => void;
  options: readonly SelectOption[];
  modalTitle?: string;
  selectorStyleText?: StyleProp<TextStyle>;
  /** Finds the current option in place of a comparison by value. */
  findSelectedItemFunc?: (value: unknown, options: readonly SelectOption[]) => SelectOption | undefined;
  disabled?: boolean;
};

const findByValue = (value: unknown, options: readonly SelectOption[]) =>
  options.find((option) => option.value === value);

/** A selector with the sheet that it opens. */
export function CountrySelectorModal({
  value,
  onChange,
  options,
  modalTitle,
  selectorStyleText,
  findSelectedItemFunc = findByValue,
  disabled,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const current = findSelectedItemFunc(value, options);
  return (
    <>
      <CountrySelector
        icon={current?.icon}
        text={current?.label}
        styleText={selectorStyleText}
        disabled={disabled}
        onPress={() => setIsOpen(!isOpen)}
      />
      <BottomOptionsModal
        isVisible={isOpen}
        title={modalTitle}
        onOptionPress={onChange}
        onClosePress={() => setIsOpen(false)}
      >
        {options}
      </BottomOptionsModal>
    </>
  );
}
