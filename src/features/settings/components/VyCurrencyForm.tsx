import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { CURRENCIES } from '#/core/config/locales';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Form } from '#/ui/form/Form';
import { splitFlag } from '#/ui/picture/splitFlag';
import { useRequest } from '#/ui/useRequest';
import { ChoiceField } from './ChoiceField';
import { FormColumn } from './FormColumn';
import { SaveButton } from './SaveButton';

type Values = { currency: string };

/** The currency in which the user's money is shown. */
export default function CurrencyForm() {
  const dispatch = useDispatch();
  const currency = useSelect(selectCurrency) ?? undefined;
  const { run: updateCurrency } = useRequest(UserActions.updateCurrency);
  const save = (values: Values) => updateCurrency(values).catch(tellRefusal(dispatch));
  return (
    <Form<Values> name="CurrencyInfo" initialValues={{ currency }} reinitialize onSubmit={save}>
      <VyCurrencyForm />
    </Form>
  );
}

export function VyCurrencyForm() {
  const text = useText();
  const { title, buttonUpdate } = messages.app.form.field.currency;
  return (
    <FormColumn>
      <ChoiceField
        name="currency"
        label={text(title)}
        options={CURRENCIES.map(({ value, label }) => ({ value, ...splitFlag(text(label)) }))}
      />
      <SaveButton>{text(buttonUpdate)}</SaveButton>
    </FormColumn>
  );
}
