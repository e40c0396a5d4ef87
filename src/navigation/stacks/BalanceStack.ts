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
import { hidden, titled, type StackRoutes } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { emailCode, emailInbox, phoneCode, phoneEntry } from './verificationRoutes';

const { GREEN } = STATUS_BAR_CONFIGS;
const { BALANCE, DONATION, REDEEM_MONEY, VOUCHERS } = PHONE_VERIFY_SCREENS_MODES;

const greenHeader = { headerStyle: headerStyles.headerStyleGreen, headerTintColor: colors.TEXT_WHITE };

export const balanceRoutes = {
  [BALANCE_MAIN]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/store/screens/StoreTabs'), 'StoreTabs'),
  },
  [BALANCE_SELECT_RECIPIENT]: {
    header: titled(messages.app.selectRecipientScreen.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/SelectRecipient'), 'SelectRecipient'),
  },
  [BALANCE_TRANSACTION_RECEIPT]: {
    header: greenHeader,
    statusBar: GREEN,
    screen: lazyComponent(
      () => import('#/features/payments/screens/TransactionReceiptScreen'),
      'TransactionReceiptScreen',
    ),
  },
  [WEB_VIEW_BALANCE]: {
    screen: lazyComponent(() => import('#/ui/webView/WebViewScreen'), 'WebViewScreen'),
  },

  // Donations, transfers and withdrawals
  [DONATIONS]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/components/VyDonations'), 'VyDonations'),
  },
  [ORGANIZATION_SCREEN]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/screens/OrganizationScreen'), 'OrganizationScreen'),
  },
  [TRANSFER_COINS]: {
    header: titled(messages.app.transfers.coins.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCoins'), 'VyTransfers'),
  },
  [TRANSFER_CASH]: {
    header: titled(messages.app.transfers.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCash'), 'VyTransfers'),
  },
  [BANK_ACCOUNTS]: {
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/BankAccountsScreen'), 'BankAccountsScreen'),
  },
  [BANK_ACCOUNTS_ADD]: {
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/CreateBankAccount'), 'CreateBankAccount'),
  },
  [REDEEM_MONEY_FORM]: {
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/RedeemMoney'), 'RedeemMoney'),
  },

  [VOUCHERS_BRANDS_LIST]: {
    header: titled(messages.app.vouchersBrands.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVouchers'), 'VyVouchers'),
  },
  [VOUCHERS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VoucherList'), 'VoucherList'),
  },

  // Phone verification, which goes on to where it was asked for
  [BALANCE_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: BALANCE } },
  [BALANCE_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: BALANCE } },
  [VOUCHERS_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: VOUCHERS } },
  [VOUCHERS_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: VOUCHERS } },
  [REDEEM_MONEY_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: REDEEM_MONEY } },
  [REDEEM_MONEY_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: REDEEM_MONEY } },
  [ADD_ACCOUNT_BANK_SELECT]: {
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/SelectBank'), 'SelectBank'),
  },
  [REDEEM_PRIVACY_POLICY]: {
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },
  [DONATION_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: DONATION } },
  [DONATION_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: DONATION } },
  [PHONE_VERIFY_SCREEN]: phoneEntry,
  [PHONE_VERIFY_CODE]: phoneCode,
  [EMAIL_VERIFY_SCREEN]: emailInbox,
  [EMAIL_VERIFY_CODE]: emailCode,

  [VOUCHER]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVoucher'), 'VyVoucher'),
  },
  [MONEY_VOUCHERS]: {
    header: titled(messages.app.rewards.tabs.money.title),
    screen: lazyComponent(() => import('#/features/coupons/components/MoneyVouchers'), 'MoneyVouchers'),
  },
  [REDEEMED_VOUCHER]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/RedeemedCoupon'), 'RedeemedCoupon'),
  },

  // Cashback
  [RECEIPTS_INTRO]: {
    header: titled(messages.app.receipts.receiptsIntro.header),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptsIntro'), 'ReceiptsIntro'),
  },
  [RECEIPTS_BRANDS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/Receipts'), 'Receipts'),
  },
  [RECEIPTS_VOUCHERS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptVouchersList'), 'ReceiptVouchersList'),
  },
  [RECEIPT_FORM_CREATE]: {
    header: titled(messages.app.cashback.redeem.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptCreateForm'), 'ReceiptCreateForm'),
  },
  [RECEIPT_FORM_EDIT]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptEditForm'), 'ReceiptEditForm'),
  },
  [RECEIPT_FORM_VIEW]: {
    header: titled(messages.app.receiptForm.header.VIEW.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptViewForm'), 'ReceiptViewForm'),
  },
  [RECEIPT_FORM_PHOTO]: {
    header: titled(messages.app.receiptPhotoForm.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptFormPhoto'), 'ReceiptFormPhoto'),
  },
  [CASHBACK_HISTORY]: {
    header: titled(messages.app.rewards.tabs.cashback.history.main.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/CashbackHistory'), 'CashbackHistory'),
  },
  [MY_CASHBACK_LIST]: {
    header: titled(messages.app.cashback.myCashback),
    screen: lazyComponent(() => import('#/features/cashback/screens/MyCashbackList'), 'MyCashbackList'),
  },
  [UPLOAD_RECEIPT]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/cashback/screens/UploadReceipt'), 'UploadReceipt'),
  },
  [RECEIPT_PREVIEW]: {
    header: titled(messages.app.cashback.receiptPreview),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptPreview'), 'ReceiptPreview'),
  },
  [RECEIPT_FORM_SUBMITTED]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptSubmitted'), 'ReceiptSubmitted'),
  },

  ...settingsRoutes,
  [SETTINGS_EMAIL_VERIFY_SCREEN]: emailInbox,
  [SETTINGS_EMAIL_VERIFY_CODE]: emailCode,
  [TROPHY_DETAILS_REWARDS]: trophyDetails,
  ...imageChallengeRoutes,
  [SURVEY_SCREEN]: {
    screen: lazyComponent(() => import('#/features/survey/screens/Survey'), 'Survey'),
    header: hidden,
  },
  [SURVEY_SCREEN_SUBMITTED]: {
    screen: lazyComponent(() => import('#/features/survey/screens/SurveySubmitted'), 'SurveySubmitted'),
    header: hidden,
  },
} satisfies StackRoutes;

export const BalanceStack = createStack(balanceRoutes, defaultNavigationOptions());
