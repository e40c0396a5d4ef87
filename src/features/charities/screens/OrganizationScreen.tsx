import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Charity } from '#/api/records/charity';
import { FormSubmissionError } from '#/api/rest/FormSubmissionError';
import { Flitt } from '#/assets/illustrations/Flitt';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { notSentText } from '#/core/appNotification/notSentText';
import { useCurrentRecord } from '#/core/components/useCurrentRecord';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { Cancelled } from '#/core/workflow/Cancelled';
import { selectCash } from '#/features/balance/balanceSelectors';
import { DonationOrgInfo } from '#/features/balance/components/DonationOrgInfo';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import { WithdrawCard } from '#/features/balance/components/WithdrawCard';
import { useBalanceBeforePayment } from '#/features/balance/useBalanceBeforePayment';
import { useMoney, type Amount } from '#/features/balance/useMoney';
import { transactionType } from '#/features/payments/TransactionData';
import { usePayment } from '#/features/payments/usePayment';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { NoContentInfiniteScroll } from '#/ui/infiniteScroll/NoContentInfiniteScroll';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H3, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { selectCharities } from '../charitiesSelectors';

const { app } = messages;
const { zeroBalance } = app.donation;

/** One charity, and the form to give money to it. */
export const OrganizationScreen = ({ data }: { data: Charity | undefined }) => (
  <Organization key={data?._id} opened={data} />
);

function Organization({ opened }: { opened: Charity | undefined }) {
  const text = useText();
  const charity = useCurrentRecord(opened, useSelect(selectCharities));
  const navigation = useNavigation();
  const name = charity?.name;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={name ?? app.rewards.tabs.donate.main.title} />,
      headerRight: () => <HeaderInfo onPress={() => IntercomService.openDonationArticle()} />,
    });
  }, [navigation, name]);

  if (!charity) return <NoContentInfiniteScroll title={text(app.history.noContent.title)} />;
  return <Donation charity={charity} />;
}

function Donation({ charity }: { charity: Charity }) {
  const text = useText();
  const dispatch = useDispatch();
  const money = useMoney();
  const cash = useSelect(selectCash);
  const { pay, isRunning } = usePayment();
  const balanceCash = useBalanceBeforePayment(money.fromBaseRoundedDown(cash), isRunning);
  const [isEmptyShown, setIsEmptyShown] = useState(false);

  function handleSubmitPress({ amount }: { amount: Amount }) {
    const named = { cash: money.format(amount), name: charity.name };
    return pay({
      amount,
      balance: balanceCash,
      question: {
        title: text(app.donations.confirm.title, named),
        message: text(app.donations.confirm.desc, named),
        yes: text(app.commons.navigation.continue),
        testID: testID.OrganizationDonation_alertBtn_continue,
      },
      target: { account_email: charity.email },
      value: { cash: money.toBaseWithinBalance(amount), points: 0, type: transactionType.DONATIONS },
      party: { organizationData: charity },
      onPaid: (transactionData) =>
        AnalyticsService.sendEvent(ANALYTICS_EVENTS.DONATIONS_DONATION_SUCCESS, { data: charity, transactionData }),
    }).catch(tellUnexpected);
  }

  /** A refusal is for the form to show. */
  function tellUnexpected(failure: unknown) {
    if (failure instanceof FormSubmissionError || failure instanceof Cancelled) throw failure;
    dispatch(AppNotificationActions.addNotification({ message: notSentText() }));
  }

  function isActiveTextInput() {
    // A closing sheet hands the focus back to where it was, which would open it again.
    if (cash === 0) keyboard.hide();
    setIsEmptyShown(cash === 0);
  }

  return (
    <ScrollContainer keyboardAware extraScrollHeight={50}>
      <DonationOrgInfo
        testID={testID.OrganizationDonation_view_title}
        bannerImage={charity.preview_logo?.source}
        dpImage={charity.picture?.source}
        title={charity.name}
        desc={charity.description}
        orgLink={charity.homepage}
      />
      <OnceBalanceIsKnown isSmall>
        <WithdrawCard
          cardTitle={text(app.transactionReceipt.header.amount)}
          balanceCash={balanceCash}
          isTransactionInProgress={isRunning}
          isActive={isActiveTextInput}
          onPress={handleSubmitPress}
          testId={testID.OrganizationDonation_txtInput_donationAmount}
          wrapperStyle={styles.card}
        />
      </OnceBalanceIsKnown>
      <DynamicModal isVisible={isEmptyShown} closesByBar onDismiss={() => setIsEmptyShown(false)}>
        <View style={styles.sheet}>
          <Flitt />
          <H3>{text(zeroBalance.title)}</H3>
          <PS style={styles.centred}>{text(zeroBalance.desc)}</PS>
        </View>
      </DynamicModal>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  card: { margin: sizes.SPACING_BASE },
  sheet: { alignItems: 'center', gap: sizes.SPACING_XS, paddingVertical: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
});
