import { PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import * as routes from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { colors } from '#/ui/theme/theme';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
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
  [routes.BALANCE_MAIN]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/store/screens/StoreTabs'), 'StoreTabs'),
  },
  [routes.BALANCE_SELECT_RECIPIENT]: {
    header: titled(messages.app.selectRecipientScreen.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/SelectRecipient'), 'SelectRecipient'),
  },
  [routes.BALANCE_TRANSACTION_RECEIPT]: {
    header: greenHeader,
    statusBar: GREEN,
    screen: lazyComponent(
      () => import('#/features/payments/screens/TransactionReceiptScreen'),
      'TransactionReceiptScreen',
    ),
  },
  [routes.WEB_VIEW_BALANCE]: {
    screen: lazyComponent(() => import('#/ui/webView/WebViewScreen'), 'WebViewScreen'),
  },

  // Donations, transfers and withdrawals
  [routes.DONATIONS]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/components/VyDonations'), 'VyDonations'),
  },
  [routes.ORGANIZATION_SCREEN]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/charities/screens/OrganizationScreen'), 'OrganizationScreen'),
  },
  [routes.TRANSFER_COINS]: {
    header: titled(messages.app.transfers.coins.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCoins'), 'VyTransfers'),
  },
  [routes.TRANSFER_CASH]: {
    header: titled(messages.app.transfers.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/TransferCash'), 'VyTransfers'),
  },
  [routes.BANK_ACCOUNTS]: {
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/BankAccountsScreen'), 'BankAccountsScreen'),
  },
  [routes.BANK_ACCOUNTS_ADD]: {
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/CreateBankAccount'), 'CreateBankAccount'),
  },
  [routes.REDEEM_MONEY_FORM]: {
    header: titled(messages.app.redeemMoney.header.title),
    screen: lazyComponent(() => import('#/features/payments/screens/RedeemMoney'), 'RedeemMoney'),
  },

  [routes.VOUCHERS_BRANDS_LIST]: {
    header: titled(messages.app.vouchersBrands.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVouchers'), 'VyVouchers'),
  },
  [routes.VOUCHERS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/coupons/screens/VoucherList'), 'VoucherList'),
  },

  // Phone verification, which goes on to where it was asked for
  [routes.BALANCE_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: BALANCE } },
  [routes.BALANCE_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: BALANCE } },
  [routes.VOUCHERS_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: VOUCHERS } },
  [routes.VOUCHERS_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: VOUCHERS } },
  [routes.REDEEM_MONEY_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: REDEEM_MONEY } },
  [routes.REDEEM_MONEY_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: REDEEM_MONEY } },
  [routes.ADD_ACCOUNT_BANK_SELECT]: {
    header: titled(messages.app.bankAccounts.accounts.add),
    screen: lazyComponent(() => import('#/features/bankAccounts/screens/SelectBank'), 'SelectBank'),
  },
  [routes.REDEEM_PRIVACY_POLICY]: {
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },
  [routes.DONATION_PHONE_VERIFY_SCREEN]: { ...phoneEntry, props: { mode: DONATION } },
  [routes.DONATION_PHONE_VERIFY_CODE]: { ...phoneCode, props: { mode: DONATION } },
  [routes.PHONE_VERIFY_SCREEN]: phoneEntry,
  [routes.EMAIL_VERIFY_SCREEN]: emailInbox,
  [routes.EMAIL_VERIFY_CODE]: emailCode,

  [routes.VOUCHER]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/VyVoucher'), 'VyVoucher'),
  },
  [routes.MONEY_VOUCHERS]: {
    header: titled(messages.app.rewards.tabs.money.title),
    screen: lazyComponent(() => import('#/features/coupons/components/MoneyVouchers'), 'MoneyVouchers'),
  },
  [routes.REDEEMED_VOUCHER]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/coupons/screens/RedeemedCoupon'), 'RedeemedCoupon'),
  },

  // Cashback
  [routes.RECEIPTS_INTRO]: {
    header: titled(messages.app.receipts.receiptsIntro.header),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptsIntro'), 'ReceiptsIntro'),
  },
  [routes.RECEIPTS_BRANDS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/Receipts'), 'Receipts'),
  },
  [routes.RECEIPTS_VOUCHERS_LIST]: {
    header: titled(messages.app.vouchers.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptVouchersList'), 'ReceiptVouchersList'),
  },
  [routes.RECEIPT_FORM_CREATE]: {
    header: titled(messages.app.cashback.redeem.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptCreateForm'), 'ReceiptCreateForm'),
  },
  [routes.RECEIPT_FORM_EDIT]: {
    header: titled(''),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptEditForm'), 'ReceiptEditForm'),
  },
  [routes.RECEIPT_FORM_VIEW]: {
    header: titled(messages.app.receiptForm.header.VIEW.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptViewForm'), 'ReceiptViewForm'),
  },
  [routes.RECEIPT_FORM_PHOTO]: {
    header: titled(messages.app.receiptPhotoForm.header.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptFormPhoto'), 'ReceiptFormPhoto'),
  },
  [routes.CASHBACK_HISTORY]: {
    header: titled(messages.app.rewards.tabs.cashback.history.main.title),
    screen: lazyComponent(() => import('#/features/cashback/screens/CashbackHistory'), 'CashbackHistory'),
  },
  [routes.MY_CASHBACK_LIST]: {
    header: titled(messages.app.cashback.myCashback),
    screen: lazyComponent(() => import('#/features/cashback/screens/MyCashbackList'), 'MyCashbackList'),
  },
  [routes.UPLOAD_RECEIPT]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/cashback/screens/UploadReceipt'), 'UploadReceipt'),
  },
  [routes.RECEIPT_PREVIEW]: {
    header: titled(messages.app.cashback.receiptPreview),
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptPreview'), 'ReceiptPreview'),
  },
  [routes.RECEIPT_FORM_SUBMITTED]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/cashback/screens/ReceiptSubmitted'), 'ReceiptSubmitted'),
  },

  ...settingsRoutes,
  [routes.TROPHY_DETAILS_REWARDS]: trophyDetails,
  ...imageChallengeRoutes,
  [routes.SURVEY_SCREEN]: {
    screen: lazyComponent(() => import('#/features/survey/screens/Survey'), 'Survey'),
    header: hidden,
  },
  [routes.SURVEY_SCREEN_SUBMITTED]: {
    screen: lazyComponent(() => import('#/features/survey/screens/SurveySubmitted'), 'SurveySubmitted'),
    header: hidden,
  },
} satisfies StackRoutes;

export const BalanceStack = createStack(balanceRoutes, defaultNavigationOptions());
