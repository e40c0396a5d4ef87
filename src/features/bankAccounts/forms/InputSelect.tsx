import type { ReactNode } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import { ADD_ACCOUNT_BANK_SELECT } from '#/core/routes';
import { testID } from '#/core/testID';
import type { FramedProps } from '#/ui/form/InputWrapper';
import { SelectOpener } from '#/ui/form/SelectOpener';

export type BankOption = { label: string; value: string; image?: string };

type Props = {
  options: BankOption[];
  placeholder?: string;
  numberOfLines?: number;
  renderOpener?: (opener: { labelText: unknown; onPress: () => void }) => ReactNode;
  /** Runs before the field takes the choice. */
  setExtraData?: (value: string) => unknown;
};

/** The bank of an account, chosen on a screen of its own. */
export function InputSelect({ options, renderOpener, setExtraData, ...props }: FramedProps<Props>) {
  const { value, onChange } = props.input ?? {};
  const chosen = options.find((option) => option.value === value);

  async function handleChange(choice: string) {
    await setExtraData?.(choice);
    onChange?.(choice);
  }

  const handlePress = () => navigate(ADD_ACCOUNT_BANK_SELECT, { onChange: handleChange, options, value });

  if (renderOpener) return renderOpener({ labelText: value, onPress: handlePress });
  return (
    <SelectOpener
      {...props}
      chosen={chosen?.label}
      picture={chosen?.image}
      testID={testID.AddBankAccount_textInput_BankName}
      onPress={handlePress}
    />
  );
}
