import { PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  ADD_ACCOUNT_BANK_SELECT,
  BALANCE_MAIN,
  BALANCE_PHONE_VERIFY_CODE,
  BALANCE_PHONE_VERIFY_SCREEN,
  BALANCE_SELECT_RECIPIENT,
  BALANCE_TRANSACTION_RECEIPT,
  BANK_ACCOUNTS,
  BANK_ACCOUNTS_ADD,
  CASHBACK_HISTORY,
  DONATION_PHONE_VERIFY_CODE,
  DONATION_PHONE_VERIFY_SCREEN,
  DONATIONS,
  EMAIL_VERIFY_CODE,
  EMAIL_VERIFY_SCREEN,
  MONEY_VOUCHERS,
  MY_CASHBACK_LIST,
  ORGANIZATION_SCREEN,
  PHONE_VERIFY_CODE,
  PHONE_VERIFY_SCREEN,
  RECEIPT_FORM_CREATE,
  RECEIPT_FORM_EDIT,
  RECEIPT_FORM_PHOTO,
  RECEIPT_FORM_SUBMITTED,
  RECEIPT_FORM_VIEW,
  RECEIPT_PREVIEW,
  RECEIPTS_BRANDS_LIST,
  RECEIPTS_INTRO,
  RECEIPTS_VOUCHERS_LIST,
  REDEEM_MONEY_FORM,
  REDEEM_MONEY_PHONE_VERIFY_CODE,
  REDEEM_MONEY_PHONE_VERIFY_SCREEN,
  REDEEM_PRIVACY_POLICY,
  REDEEMED_VOUCHER,
  SETTINGS,
  SURVEY_SCREEN,
  SURVEY_SCREEN_SUBMITTED,
  TRANSFER_CASH,
  TRANSFER_COINS,
  TROPHY_DETAILS_REWARDS,
  UPLOAD_RECEIPT,
  VOUCHER,
  VOUCHERS_BRANDS_LIST,
  VOUCHERS_LIST,
  VOUCHERS_PHONE_VERIFY_CODE,
  VOUCHERS_PHONE_VERIFY_SCREEN,
  WEB_VIEW_BALANCE,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '#/ui/theme/theme';
import { defaultNavigationOptions, headerStyles } from '../headerStyles';
import { imageChallengeRoutes } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, type StackRoute } from './StackRoute';

const { GREEN, WHITE } = STATUS_BAR_CONFIGS;
const { BALANCE, DONATION, REDEEM_MONEY, VOUCHERS } = PHONE_VERIFY_SCREENS_MODES;

const greenHeader = { headerStyle: headerStyles.headerStyleGreen, headerTintColor: colors.TEXT_WHITE };

export const balanceRoutes: StackRoute[] = [
  { name: BALANCE_MAIN, header: hidden, statusBar: WHITE },
  { name: BALANCE_SELECT_RECIPIENT },
  { name: BALANCE_TRANSACTION_RECEIPT, header: greenHeader, statusBar: GREEN },
  {
    name: WEB_VIEW_BALANCE,
    screen: lazyComponent(() => import('#/ui/webView/WebViewScreen'), 'WebViewScreen'),
  },

  // Donations, transfers and withdrawals
  { name: DONATIONS },
  { name: ORGANIZATION_SCREEN },
  { name: TRANSFER_COINS },
  { name: TRANSFER_CASH },
  { name: BANK_ACCOUNTS },
  { name: BANK_ACCOUNTS_ADD },
  { name: REDEEM_MONEY_FORM },

  { name: VOUCHERS_BRANDS_LIST },
  { name: VOUCHERS_LIST },

  // Phone verification, which goes on to where it was asked for
  { name: BALANCE_PHONE_VERIFY_SCREEN, props: { mode: BALANCE } },
  { name: BALANCE_PHONE_VERIFY_CODE, props: { mode: BALANCE } },
  { name: VOUCHERS_PHONE_VERIFY_SCREEN, props: { mode: VOUCHERS } },
  { name: VOUCHERS_PHONE_VERIFY_CODE, props: { mode: VOUCHERS } },
  { name: REDEEM_MONEY_PHONE_VERIFY_SCREEN, props: { mode: REDEEM_MONEY } },
  { name: REDEEM_MONEY_PHONE_VERIFY_CODE, props: { mode: REDEEM_MONEY } },
  { name: ADD_ACCOUNT_BANK_SELECT },
  {
    name: REDEEM_PRIVACY_POLICY,
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },
  { name: DONATION_PHONE_VERIFY_SCREEN, props: { mode: DONATION } },
  { name: DONATION_PHONE_VERIFY_CODE, props: { mode: DONATION } },
  { name: PHONE_VERIFY_SCREEN },
  { name: PHONE_VERIFY_CODE },
  { name: EMAIL_VERIFY_SCREEN, header: hidden, statusBar: WHITE },
  { name: EMAIL_VERIFY_CODE, header: hidden, statusBar: WHITE },

  { name: VOUCHER },
  { name: MONEY_VOUCHERS },
  { name: REDEEMED_VOUCHER, header: titled('') },

  // Cashback
  { name: RECEIPTS_INTRO, header: titled(messages.app.receipts.receiptsIntro.header) },
  { name: RECEIPTS_BRANDS_LIST },
  { name: RECEIPTS_VOUCHERS_LIST },
  { name: RECEIPT_FORM_CREATE },
  { name: RECEIPT_FORM_EDIT },
  { name: RECEIPT_FORM_VIEW },
  { name: RECEIPT_FORM_PHOTO },
  { name: CASHBACK_HISTORY },
  { name: MY_CASHBACK_LIST, statusBar: WHITE },
  { name: UPLOAD_RECEIPT, header: hidden, statusBar: WHITE },
  { name: RECEIPT_PREVIEW, header: titled(messages.app.cashback.receiptPreview), statusBar: WHITE },
  { name: RECEIPT_FORM_SUBMITTED, header: hidden, statusBar: WHITE },

  { name: SETTINGS, statusBar: WHITE },
  { name: TROPHY_DETAILS_REWARDS, statusBar: WHITE },
  ...imageChallengeRoutes,
  { name: SURVEY_SCREEN, header: hidden },
  { name: SURVEY_SCREEN_SUBMITTED, header: hidden },
];

export const BalanceStack = createStack(balanceRoutes, defaultNavigationOptions());
