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
  SETTINGS_EMAIL_VERIFY_CODE,
  SETTINGS_EMAIL_VERIFY_SCREEN,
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
import { imageChallengeRoutes, trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, type StackRoute } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { emailCode, emailInbox, phoneCode, phoneEntry } from './verificationRoutes';

const { GREEN, WHITE } = STATUS_BAR_CONFIGS;
const { BALANCE, DONATION, REDEEM_MONEY, VOUCHERS } = PHONE_VERIFY_SCREENS_MODES;

const greenHeader = { headerStyle: headerStyles.headerStyleGreen, headerTintColor: colors.TEXT_WHITE };

export const balanceRoutes: StackRoute[] = [
  {
    name: BALANCE_MAIN,
    header: hidden,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/store/screens/StoreTabs'), 'StoreTabs'),
  },
  {
    name: BALANCE_SELECT_RECIPIENT,
    header: titled(messages.app.selectRecipientScreen.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/SelectRecipient'), 'SelectRecipient'),
  },
  {
    name: BALANCE_TRANSACTION_RECEIPT,
    header: greenHeader,
    statusBar: GREEN,
    screen: lazyComponent(
      () => import('#/features/payments/screens/TransactionReceiptScreen'),
      'TransactionReceiptScreen',
    ),
  },
  {
    name: WEB_VIEW_BALANCE,
    screen: lazyComponent(() => import('#/ui/webView/WebViewScreen'), 'WebViewScreen'),
  },

  // Donations, transfers and withdrawals
  {
    name: DONATIONS,
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/components/VyDonations'), 'VyDonations'),
  },
  {
    name: ORGANIZATION_SCREEN,
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/screens/OrganizationScreen'), 'OrganizationScreen'),
  },
  {
    name: TRANSFER_COINS,
    header: titled(messages.app.transfers.coins.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCoins'), 'VyTransfers'),
  },
  {
    name: TRANSFER_CASH,
    header: titled(messages.app.transfers.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCash'), 'VyTransfers'),
  },
  {
    name: BANK_ACCOUNTS,
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/BankAccountsScreen'), 'BankAccountsScreen'),
  },
  {
    name: BANK_ACCOUNTS_ADD,
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/CreateBankAccount'), 'CreateBankAccount'),
  },
  {
    name: REDEEM_MONEY_FORM,
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/RedeemMoney'), 'RedeemMoney'),
  },

  {
    name: VOUCHERS_BRANDS_LIST,
    header: titled(messages.app.vouchersBrands.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVouchers'), 'VyVouchers'),
  },
  {
    name: VOUCHERS_LIST,
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VoucherList'), 'VoucherList'),
  },

  // Phone verification, which goes on to where it was asked for
  { name: BALANCE_PHONE_VERIFY_SCREEN, ...phoneEntry, props: { mode: BALANCE } },
  { name: BALANCE_PHONE_VERIFY_CODE, ...phoneCode, props: { mode: BALANCE } },
  { name: VOUCHERS_PHONE_VERIFY_SCREEN, ...phoneEntry, props: { mode: VOUCHERS } },
  { name: VOUCHERS_PHONE_VERIFY_CODE, ...phoneCode, props: { mode: VOUCHERS } },
  { name: REDEEM_MONEY_PHONE_VERIFY_SCREEN, ...phoneEntry, props: { mode: REDEEM_MONEY } },
  { name: REDEEM_MONEY_PHONE_VERIFY_CODE, ...phoneCode, props: { mode: REDEEM_MONEY } },
  {
    name: ADD_ACCOUNT_BANK_SELECT,
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/SelectBank'), 'SelectBank'),
  },
  {
    name: REDEEM_PRIVACY_POLICY,
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },
  { name: DONATION_PHONE_VERIFY_SCREEN, ...phoneEntry, props: { mode: DONATION } },
  { name: DONATION_PHONE_VERIFY_CODE, ...phoneCode, props: { mode: DONATION } },
  { name: PHONE_VERIFY_SCREEN, ...phoneEntry },
  { name: PHONE_VERIFY_CODE, ...phoneCode },
  { name: EMAIL_VERIFY_SCREEN, ...emailInbox },
  { name: EMAIL_VERIFY_CODE, ...emailCode },

  {
    name: VOUCHER,
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVoucher'), 'VyVoucher'),
  },
  {
    name: MONEY_VOUCHERS,
    header: titled(messages.app.rewards.tabs.money.title),
    screen: lazyComponent(() => import('#/features/coupons/components/MoneyVouchers'), 'MoneyVouchers'),
  },
  {
    name: REDEEMED_VOUCHER,
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/RedeemedCoupon'), 'RedeemedCoupon'),
  },

  // Cashback
  {
    name: RECEIPTS_INTRO,
    header: titled(messages.app.receipts.receiptsIntro.header),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptsIntro'), 'ReceiptsIntro'),
  },
  {
    name: RECEIPTS_BRANDS_LIST,
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/Receipts'), 'Receipts'),
  },
  {
    name: RECEIPTS_VOUCHERS_LIST,
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptVouchersList'), 'ReceiptVouchersList'),
  },
  {
    name: RECEIPT_FORM_CREATE,
    header: titled(messages.app.cashback.redeem.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptCreateForm'), 'ReceiptCreateForm'),
  },
  {
    name: RECEIPT_FORM_EDIT,
    header: titled(''),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptEditForm'), 'ReceiptEditForm'),
  },
  {
    name: RECEIPT_FORM_VIEW,
    header: titled(messages.app.receiptForm.header.VIEW.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptViewForm'), 'ReceiptViewForm'),
  },
  {
    name: RECEIPT_FORM_PHOTO,
    header: titled(messages.app.receiptPhotoForm.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptFormPhoto'), 'ReceiptFormPhoto'),
  },
  {
    name: CASHBACK_HISTORY,
    header: titled(messages.app.rewards.tabs.cashback.history.main.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/CashbackHistory'), 'CashbackHistory'),
  },
  {
    name: MY_CASHBACK_LIST,
    header: titled(messages.app.cashback.myCashback),
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/cashback/screens/MyCashbackList'), 'MyCashbackList'),
  },
  {
    name: UPLOAD_RECEIPT,
    header: hidden,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/cashback/screens/UploadReceipt'), 'UploadReceipt'),
  },
  {
    name: RECEIPT_PREVIEW,
    header: titled(messages.app.cashback.receiptPreview),
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptPreview'), 'ReceiptPreview'),
  },
  {
    name: RECEIPT_FORM_SUBMITTED,
    header: hidden,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptSubmitted'), 'ReceiptSubmitted'),
  },

  ...settingsRoutes,
  { name: SETTINGS_EMAIL_VERIFY_SCREEN, ...emailInbox },
  { name: SETTINGS_EMAIL_VERIFY_CODE, ...emailCode },
  { name: TROPHY_DETAILS_REWARDS, ...trophyDetails },
  ...imageChallengeRoutes,
  {
    name: SURVEY_SCREEN,
    screen: lazyComponent(() => import('#/features/survey/screens/Survey'), 'Survey'),
    header: hidden,
  },
  {
    name: SURVEY_SCREEN_SUBMITTED,
    screen: lazyComponent(() => import('#/features/survey/screens/SurveySubmitted'), 'SurveySubmitted'),
    header: hidden,
  },
];

export const BalanceStack = createStack(balanceRoutes, defaultNavigationOptions());
