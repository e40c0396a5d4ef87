import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BankAccount } from '#/api/records/bank';
import { AppConfig } from '#/core/config/AppConfig';
import { CURRENCY_TYPES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SETTINGS } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { isEmailVerified, isPhoneVerified } from '#/core/user/userSelectors';
import { readAmount } from '#/features/balance/amountRules';
import { CashAmountHint } from '#/features/balance/components/CashAmountHint';
import { InputCurrencyValue } from '#/features/balance/components/InputCurrencyValue';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import { VerifyBlockCard } from '#/features/balance/components/VerifyBlockCard';
import { useMoney, type Amount } from '#/features/balance/useMoney';
import { selectBankAccounts } from '#/features/bankAccounts/bankAccountsSelectors';
import { BankAccountsActions } from '#/features/bankAccounts/bankAccountsSlice';
import { AddBankAccountBottomSheet } from '#/features/bankAccounts/components/AddBankAccountBottomSheet';
import { BankAccountsListEmpty } from '#/features/bankAccounts/components/BankAccountsListEmpty';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { FormError } from '#/ui/form/FormError';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputSelect } from '#/ui/form/InputSelect';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import { ServiceFeeBlock } from '../components/ServiceFeeBlock';
import { useWithdrawal, useWithdrawalMinimum, type WithdrawalValues } from '../useWithdrawal';

const { app } = messages;
const accountField = app.transactionForm.fields.target.redeemMoney;
const { buttons } = app.balance.redeemMoney;

const Hint = () => <CashAmountHint minimum={useWithdrawalMinimum()} />;

type Props = { target?: BankAccount };

/** Pays money out to one of the user's accounts. */
export function RedeemMoney(props: Props) {
  const hasAccounts = useSelect(selectBankAccounts).length > 0;
  const fetched = useFetched(BankAccountsActions.getAccounts, { actionCreator: BankAccountsActions.getAccountsData });

  return (
    <ListPlaceholder {...fetched} {...(hasAccounts && { phase: 'ready' })}>
      {hasAccounts ? (
        <OnceBalanceIsKnown>
          <Withdrawal {...props} />
        </OnceBalanceIsKnown>
      ) : (
        <NoAccount />
      )}
    </ListPlaceholder>
  );
}

function NoAccount() {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  return (
    <>
      <BankAccountsListEmpty onAddPress={() => setIsSheetOpen(true)} />
      <AddBankAccountBottomSheet isOpen={isSheetOpen} onClose={() => setIsSheetOpen(false)} />
    </>
  );
}

function Withdrawal({ target }: Props) {
  const text = useText();
  const money = useMoney();
  const hasEmail = useSelect(isEmailVerified);
  const isVerified = useSelect(isPhoneVerified) && hasEmail;
  const { accounts, fee, isKnown, isRunning, getBankAccountDataById, afterFee, validate, handleSubmit } =
    useWithdrawal();

  const buttonText = (amount: Amount) =>
    isKnown && readAmount(amount)
      ? text(buttons.submitValue.text, { money: money.format(afterFee(amount).finalAmount) })
      : text(buttons.submit.text);

  return (
    <>
      <VerifyBlockCard
        isVisible={!isVerified}
        title={text(app.needVerifyBlock.common.title)}
        description={text(app.needVerifyBlock.withdraw.desc)}
        buttonText={text(app.needVerifyBlock.common.singleButton)}
        onButtonPress={() => navigate(SETTINGS, { form: hasEmail ? 'PHONE' : 'EMAIL' })}
      />
      <ScrollContainer keyboardAware>
        <Form<WithdrawalValues>
          name="transactionForm"
          initialValues={{ target: target?.id, amount: 0 }}
          validate={validate}
          onSubmit={handleSubmit}
        >
          {({ values: { target, amount }, error, invalid, pristine, submitting, submit }) => {
            const isLocked = submitting || isRunning;
            const type = getBankAccountDataById(target)?.type;
            return (
              <View style={styles.form}>
                <Field
                  name="target"
                  component={InputSelect}
                  label={text(accountField.label)}
                  labelModal={text(accountField.labelModal)}
                  placeholder={text(accountField.placeholder)}
                  options={accounts.map(({ id, name }) => ({ value: id, label: name }))}
                  showErrorText={false}
                  disabled={isLocked}
                />
                <Field
                  name="amount"
                  component={InputCurrencyValue}
                  label={text(app.transactionReceipt.header.amount)}
                  currencyType={CURRENCY_TYPES.CASH}
                  extraInfo={Hint}
                  testID={testID.Transfer_amount}
                  disabled={isLocked}
                />
                <FormError error={error} />
                {isKnown && fee !== 0 && !invalid && !error && (
                  <ServiceFeeBlock
                    fee={fee}
                    value={amount}
                    serviceFeeConditionValue={AppConfig.WITHDRAW_SERVICE_FEE_MIN_VALUE}
                    type={type}
                  />
                )}
                <Button
                  testId={testID.Transfer_btn}
                  disabled={isLocked || invalid || pristine || !isVerified || !isKnown}
                  inProgress={isRunning}
                  onPress={submit}
                  analyticsEvent={ANALYTICS_EVENTS.CLICK_REDEEM}
                  analyticsEventPayload={{ type }}
                >
                  {buttonText(amount)}
                </Button>
              </View>
            );
          }}
        </Form>
      </ScrollContainer>
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE } });
