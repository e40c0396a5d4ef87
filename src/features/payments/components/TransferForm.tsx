import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE_PHONE_VERIFY_SCREEN, EMAIL_VERIFY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { nameInSentence } from '#/core/text/nameInSentence';
import { isEmailVerified, isPhoneVerified } from '#/core/user/userSelectors';
import { requiredTargetRule, withinBalance } from '#/features/balance/amountRules';
import { InputCurrencyValue } from '#/features/balance/components/InputCurrencyValue';
import {
  NEED_VERIFY_TYPES,
  NeedVerifyBlock,
  type DescriptionMode,
} from '#/features/balance/components/NeedVerifyBlock';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import { useBalanceBeforePayment } from '#/features/balance/useBalanceBeforePayment';
import type { Amount } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { FormError } from '#/ui/form/FormError';
import { Button } from '#/ui/button/Button';
import { createValidator, type Rule } from '#/ui/form/createValidator';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { colors, sizes } from '#/ui/theme/theme';
import type { RecipientRecord } from '../latestRecipients';
import { transactionType, type TransactionData } from '../TransactionData';
import { usePayment } from '../usePayment';
import { InputRecipient } from './InputRecipient';
import { ScreenWithImage } from './ScreenWithImage';

const { app } = messages;
const { text1, text4 } = app.transfers.alerts.confirm;

type AmountField = 'amountCoins' | 'amountCash';
type Values = { target: string } & Partial<Record<AmountField, Amount>>;

type Props = {
  field: AmountField;
  currencyType: string;
  /** In the field's unit; NaN while that can't be told. */
  balance: number;
  minimum: Rule;
  Hint: ComponentType;
  /** For the question before the transfer. */
  format: (amount: Amount) => string;
  toValue: (amount: Amount) => Pick<TransactionData['value'], 'cash' | 'points'>;
  /** How the prompt and the two verifications know this screen. */
  modes: { description: DescriptionMode; email: string; phone: string };
};

/** Sends Coins or money to another user. */
export const TransferForm = (props: Props) => (
  <OnceBalanceIsKnown>
    <KnownTransfer {...props} />
  </OnceBalanceIsKnown>
);

function KnownTransfer({ field, currencyType, minimum, Hint, format, toValue, modes, ...props }: Props) {
  const text = useText();
  const { pay, isRunning } = usePayment();
  const balance = useBalanceBeforePayment(props.balance, isRunning);
  const hasEmail = useSelect(isEmailVerified);
  const isVerified = useSelect(isPhoneVerified) && hasEmail;
  const [recipientData, setExtraData] = useState<RecipientRecord>();
  const isKnown = !Number.isNaN(balance);

  const verifyEmail = () => navigate(EMAIL_VERIFY_SCREEN, { mode: modes.email });

  function handleSubmit({ target, [field]: amount = 0 }: Values) {
    if (!hasEmail) return verifyEmail();
    const name = nameInSentence(recipientData?.name);
    const to = name && ` ${text(text4, { name })}?`;
    return pay({
      amount,
      balance,
      question: { message: `${text(text1)} ${format(amount)}${to}` },
      target: { account_email: target },
      value: { ...toValue(amount), type: transactionType.TRANSFERS },
      party: { recipientData },
    });
  }

  return (
    <ScreenWithImage bgColor={colors.BACKGROUND_WHITE} bgColorHeader={colors.TEXT_GREEN}>
      {!isVerified && (
        <NeedVerifyBlock
          type={NEED_VERIFY_TYPES.EMAIL_PHONE}
          descriptionMode={modes.description}
          handlePressEmail={verifyEmail}
          handlePressPhone={() => navigate(BALANCE_PHONE_VERIFY_SCREEN, { mode: modes.phone })}
        />
      )}
      <Form<Values>
        name="transfersForm"
        initialValues={{ target: '', [field]: 0 }}
        validate={createValidator({
          target: [requiredTargetRule],
          [field]: isKnown ? [minimum, withinBalance(balance)] : [],
        })}
        onSubmit={handleSubmit}
      >
        {({ error, invalid, pristine, submitting, submit }) => {
          const disabled = !isVerified || submitting || isRunning;
          return (
            <View style={styles.form}>
              <Field name="target" component={InputRecipient} disabled={disabled} setExtraData={setExtraData} />
              <Field
                name={field}
                component={InputCurrencyValue}
                label={text(app.transactionReceipt.header.amount)}
                currencyType={currencyType}
                extraInfo={Hint}
                disabled={disabled}
              />
              <FormError error={error} />
              <Button
                numberOfLines={1}
                disabled={disabled || invalid || pristine || !isKnown}
                inProgress={isRunning}
                onPress={submit}
              >
                {text(app.balance.transfers.buttons.submit.text)}
              </Button>
            </View>
          );
        }}
      </Form>
    </ScreenWithImage>
  );
}

const styles = StyleSheet.create({ form: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE } });
