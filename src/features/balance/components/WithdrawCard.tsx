import { useFormState } from 'react-final-form';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { testID } from '#/core/testID';
import messages, { TRANSLATION_NOT_TEXT_FOUND, useText } from '#/i18n/messages';
import { FormError } from '#/ui/form/FormError';
import { Button } from '#/ui/button/Button';
import type { FormErrors } from '#/ui/form/createValidator';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { colors, sizes } from '#/ui/theme/theme';
import { requireCovered } from '../amountRules';
import { validateDonation } from '../donationValidator';
import { useMinimum, useMoney, type Amount } from '../useMoney';
import { InputCurrencyValue } from './InputCurrencyValue';
import { MaximalAmounts } from './MaximalAmounts';

type Values = { amount: Amount };

type Props = {
  /** The field's label. */
  cardTitle: string;
  /** In the user's money. */
  balanceCash: number;
  isTransactionInProgress?: boolean;
  /** The card stays locked until its promise has settled, and tells why it was rejected. */
  onPress: (values: Values) => unknown;
  isActive?: () => void;
  testId?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
};

export const selectInitialValues = ({ balanceCash }: Pick<Props, 'balanceCash'>) => ({ amount: balanceCash || 0 });
export const getAmountError = ({ errors }: { errors?: FormErrors }) => errors?.amount;

/** Takes the amount of a donation. It starts with the whole balance. */
export function WithdrawCard({ balanceCash, onPress, ...card }: Props) {
  const submit = (values: Values) => {
    requireCovered(values.amount, balanceCash);
    return onPress(values);
  };
  return (
    <Form<Values>
      name="withdrawMoney"
      initialValues={selectInitialValues({ balanceCash })}
      reinitialize
      validate={(values, form) => validateDonation(values, { ...form, balanceCash })}
      onSubmit={submit}
    >
      <Card {...card} />
    </Form>
  );
}

function Card({
  cardTitle,
  isTransactionInProgress,
  isActive,
  testId,
  wrapperStyle,
}: Omit<Props, 'balanceCash' | 'onPress'>) {
  const text = useText();
  const { hasRate } = useMoney();
  const minimum = useMinimum('BALANCE_DONATION_CASH_MIN');
  const { error, invalid, submitting, submit } = useFormStatus();
  const amountError = getAmountError(useFormState({ subscription: { errors: true } }));
  const isLocked = submitting || isTransactionInProgress;

  return (
    <View style={[styles.card, amountError === TRANSLATION_NOT_TEXT_FOUND && styles.overBalance, wrapperStyle]}>
      <Field
        name="amount"
        component={InputCurrencyValue}
        label={cardTitle}
        currencyType={CURRENCY_TYPES.CASH}
        disabled={isLocked}
        isActive={isActive}
        testID={testId}
        innerWrapperStyle={styles.box}
      />
      <MaximalAmounts
        currencyType={CURRENCY_TYPES.CASH}
        minValue={minimum}
        isInlineOrientation
        isBalanceError={Boolean(amountError)}
      />
      <FormError error={error} />
      <Button
        testId={testID.OrganizationDonation_btn_donate}
        disabled={invalid || isLocked || !hasRate}
        inProgress={isTransactionInProgress}
        onPress={submit}
        styleWrapper={styles.button}
      >
        {text(messages.app.commons.terms.donate)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  overBalance: { backgroundColor: colors.BACKGROUND_ERROR_LIGHT },
  box: { backgroundColor: colors.BACKGROUND_WHITE },
  button: { marginTop: sizes.SPACING_XS },
});
