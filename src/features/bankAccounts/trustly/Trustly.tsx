import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { useOnMount } from '#/core/components/useOnMount';
import { isRecord } from '#/core/data/isRecord';
import { back } from '#/core/navigation/navigationService';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { useText } from '#/i18n/messages';
import { originOf } from '#/platform/webView/originOf';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Loader } from '#/ui/Loader';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { BankAccountsActions } from '../bankAccountsSlice';
import { TrustlyWebView } from './TrustlyWebView';
import { useTrustlyOutcomes } from './useTrustlyOutcomes';

const { app } = messages;

/** Lets the user choose an account on Trustly's page. */
export function Trustly() {
  const dispatch = useDispatch();
  const text = useText();
  const outcomes = useTrustlyOutcomes();
  const [{ uri, failure }, setAnswer] = useState<{ uri?: string; failure?: string }>({});

  function getTrustlyAccountSelect() {
    const show = (result: unknown) => {
      const url = isRecord(result) ? String(result.url) : '';
      setAnswer(originOf(url) ? { uri: url } : { failure: '' });
    };
    const tell = (refusal: unknown) => setAnswer({ failure: readRefusal(refusal).message });
    dispatch(RedeemsActions.getTrustlySelectAccountUrl({}, show, tell));
  }

  useOnMount(() => {
    getTrustlyAccountSelect();
    // The new account is told from those that were there before, and a link may have led here past their list.
    dispatch(BankAccountsActions.getAccountsData());
  });

  if (uri) return <TrustlyWebView uri={uri} {...outcomes} />;
  if (failure === undefined) {
    return (
      <Loader aria-label={text(app.addBankAccount.options.trustly)} color={colors.TEXT_BLACK} style={styles.place} />
    );
  }
  return (
    <AccessibleView role="alert" style={styles.place}>
      <H4 style={styles.centred}>{text(app.bankAccounts.add.error.title)}</H4>
      <PS color={colors.TEXT_GREY_MEDIUM} style={styles.centred}>
        {failure || text(app.form.error.unknown)}
      </PS>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => back()}>
        {text(app.auth.forgotPassword.expired.button.goBack)}
      </Button>
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
});
