import { useState, type ComponentProps } from 'react';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { InputText } from '#/ui/form/InputText';
import { LONGEST_BAG_NAME, type BagNameFault } from '../bagName';

type Props = ComponentProps<typeof InputText> & {
  name: string;
  onChangeName: (name: string) => void;
  fault: BagNameFault;
};

/** Says what is wrong with a bag's name while it is typed. */
export function BagNameField({ name, onChangeName, fault, ...props }: Props) {
  const text = useText();
  const [active, setActive] = useState(false);
  const error = fault && text(messages.app.common.errors[fault], { amount: LONGEST_BAG_NAME });
  return (
    <InputText
      returnKeyType="done"
      {...props}
      placeholder={text(messages.app.household.createRecyclingBag.input.placeholder)}
      input={{ value: name, onChange: onChangeName, onFocus: () => setActive(true), onBlur: () => setActive(false) }}
      meta={{ error, active }}
      errorNoTouchedNeeded
      onSubmitEditing={() => keyboard.hide()}
    />
  );
}
