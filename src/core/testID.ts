import { settings } from './config/settings';

/** What UI automation finds controls by; analytics reports a pressed button by it too. */
export const testID = {
  // Sign-in and onboarding
  COUNTRY: 'COUNTRY',
  BTN_LOGIN: 'BTN_LOGIN',
  onboarding_btn_register: 'onboarding_btn_register',
  LANGUAGE: 'LANGUAGE',
  fld_username: 'fld-username',
  onboarding_register_fld_username: 'onboarding_register_fld_username',
  onboarding_register_fld_password: 'onboarding_register_fld_password',
  fld_password: 'fld-password',
  onboarding_btn_submit: 'onboarding_btn_submit',
  onboarding_btn_createAccount: 'onboarding_btn_createAccount',
  btn_login: 'btn-login',
  OnboardingIosTracking_btn_continue: 'OnboardingIosTracking_btn_continue',

  // Scanner start
  Scanner_btn_continue: 'Scanner_btn_continue',
  ScannerPermission_btn_allow: 'Allow Once', // the phone's own button

  // Scanner tooltip
  ScannerTooltip_btn_close: 'ScannerTooltip_btn_close',
  ScannerTooltip_btn_next: 'ScannerTooltip_btn_next',

  // Tab taps
  Stations_tap: 'Stations_tap',
  Profile_tap: 'Profile_tap',
  Home_tap: 'Home_tap',
  Scanner_tap: 'Scanner_tap',
  Rewards_tap: 'Rewards_tap',
  Journey_tap: 'Journey_tap',

  // Impact, rewards store and donation
  ImpactScreen_view_title: 'ImpactScreen_view_title',
  StoreScreen_btn_donateMoney: 'StoreScreen_btn_donateMoney',
  StoreScreen_btn_withdrawMoney: 'StoreScreen_btn_withdrawMoney',
  OrganizationDonation_btn_trialPlanInternational: settings.automation.organisation,
  OrganizationDonation_txtInput_donationAmount: 'OrganizationDonation_txtInput_donationAmount',
  OrganizationDonation_btn_donate: 'OrganizationDonation_btn_donate',
  OrganizationDonation_view_title: 'OrganizationDonation_view_title',
  OrganizationDonation_alertBtn_continue: 'OrganizationDonation_alertBtn_continue',
  Receipt_view_info: 'Receipt_view_info',

  // Bank accounts and withdrawals
  WithdrawMoney_btn_addBankAccountManually: 'WithdrawMoney_btn_addBankAccountManually',
  WithdrawMoney_btn_addBankAccountTrustlyManually: 'WithdrawMoney_btn_addBankAccountTrustlyManually',
  AddBankAccount_textInput_AccountName: 'AddBankAccount_textInput_AccountName',
  AddBankAccount_textInput_BankName: 'AddBankAccount_textInput_BankName',
  AddBankAccount_textInput_AccountClearing: 'AddBankAccount_textInput_AccountClearing',
  AddBankAccount_textInput_AccountNumber: 'AddBankAccount_textInput_AccountNumber',
  AddBankAccount_manually_textInput_FirstName: 'AddBankAccount_manually_textInput_FirstName',
  AddBankAccount_manually_textInput_LastName: 'AddBankAccount_manually_textInput_LastName',
  AddBankAccount_manually_textInput_ClearingNumber: 'AddBankAccount_manually_textInput_ClearingNumber',
  AddBankAccount_manually_textInput_AccountNumber: 'AddBankAccount_manually_textInput_AccountNumber',
  AddBankAccount_btn_AddAccount: 'AddBankAccount_btn_AddAccount',
  DeleteBankAccount_btn_removeAccount: 'DeleteBankAccount_btn_removeAccount',
  DeleteBankAccountPopup_btn_removeAccount: 'DeleteBankAccountPopup_btn_removeAccount',

  // Recycling, scanner and stations
  ProfileScreen_btn_recyclePackages: 'ProfileScreen_btn_recyclePackages',
  RecyclingBagScreen_btn_recyclePackages: 'RecyclingBagScreen_btn_recyclePackages',
  ControlScan_btn_gotIt: 'ControlScan_btn_gotIt',
  Profile_btn_acceptNotification: 'Profile_btn_acceptNotification',
  Station_btn_recycle_CTA_station_card: 'Station_btn_recycle_CTA_station_card',
  Station_btn_continue_selectRecycleBag: 'Station_btn_continue_selectRecycleBag',
  IntroducingHousehold_btn_close: 'IntroducingHousehold_btn_close',
  recyclingBagName: 'recyclingBagName',
  scanner_button_continueScanning: 'scanner_button_continueScanning',
  scanner_button_doneScanning: 'scanner_button_doneScanning',
  scanner_button_doneScanning_ml: 'scanner_button_doneScanning_ml',
  scanner_button_recycleNow: 'scanner_button_recycleNow',
  stationsThrowItems_button_continue: 'stationsThrowItems_button_continue',
  receipt_button_close: 'receipt_button_close',
  receiptTrophy_button_close: 'receipt_button_close',
  stations_allowLocation_btn: 'stations_allowLocation_btn',
  stations_button_recycleHere: 'stations_button_recycleHere',
  stations_button_chosenBagContinue: 'stations_button_chosenBagContinue',
  stations_stationCard_btn_stationDetails: 'stations_stationCard_btn_stationDetails',
  stations_stationCard_View_wrapper: 'stations_stationCard_View_wrapper',
  stations_stationCard_CTA_wrapper: 'stations_stationCard_CTA_wrapper',
  stations_stationDetails_CTA_recycle: 'button-start-recycling',

  // Balance buttons
  convert_points_btn: 'convert_points_btn',
  cashback_btn: 'cashback_btn',
  donets_money_btn: 'donets_money_btn',
  withdraw_money_btn: 'withdraw_money_btn',
  receipt_close_btn: 'receipt_close_btn',

  // Country choice and registration
  onboarding_button_selector: 'onboarding_button_selector',
  onboarding_button_country: 'onboarding_button_country',
  onboarding_button_saveChanges: 'onboarding_button_saveChanges',
  onboarding_register_refferal_code: 'onboarding_register_refferal_code',
  onboarding_register_btn_edit_add_refferal: 'onboarding_register_edit_add_refferal',
  onboarding_register_btn_facebook: 'onboarding_register_btn_facebook',
  onboarding_register_btn_google: 'onboarding_register_btn_google',
  onboarding_register_btn_apple: 'onboarding_register_btn_apple',
  onboarding_register_border: 'onboarding_register_border',
  onboarding_register_terms_block: 'onboarding_register_terms_block',
  onboarding_rookie_challenge_close_button: 'onboarding_rookie_challenge_close_button',

  // Product card and notification prompt
  ProductCard_doublePoints_btn: 'ProductCard_doublePoints_btn',
  notificationModal_enableNotification_btn: 'notificationModal_enableNotification_btn',
  notificationModal_ignoreNotifications_btn: 'notificationModal_ignoreNotifications_btn',

  // Balance sheet entries
  withdraw_tap: 'withdraw',
  donate_tap: 'donate',
  coupons_tap: 'coupons',
  cashback_tap: 'cashback',
  convert_points_tap: 'convert_points',
  close_btm_sheet: 'close_btm_sheet',

  // Manual bank account for the open-banking provider
  AddManualBankAccountTrustly_textInput_AddAccount: 'AddManualBankAccountTrustly_textInput_AddAccount',
  AddManualBankAccountTrustly_textInput_AccountNumber: 'AddManualBankAccountTrustly_textInput_AccountNumber',
  AddManualBankAccountTrustly_textInput_AccountClearing: 'AddManualBankAccountTrustly_textInput_AccountClearing',
  AddManualBankAccountTrustly_textInput_lastName: 'AddManualBankAccountTrustly_textInput_lastName',
  AddManualBankAccountTrustly_textInput_firstName: 'AddManualBankAccountTrustly_textInput_firstName',

  // Rewards store tabs
  Explore_tab: 'explore',
  Cashback_tab: 'cashback',
  Coupons_tab: 'coupons',
  Donate_tab: 'donate',
  Partners_tab: 'partners',
  Challenges_tab: 'challenges',
  Money_tab: 'money',
  Transfer_tab: 'transfer',

  // Settings, history, logout, bank accounts and transfers
  Settings_btn: 'settings_btn',
  History_btn: 'history_btn',
  Dashboard_settings_btn: 'dashboard_settings_btn',
  Logout_btn: 'btn-logout',
  Add_bank_account_manually_btn: 'add_bank_account_manually_btn',
  Account_list_transfer_btn: 'account_list_transfer_btn',
  Transfer_amount: 'Transfer_amount',
  Transfer_btn: 'Transfer_btn',

  // The account that the automation signs in with
  appiumEmail: settings.automation.email,
  appiumPassword: settings.automation.password,
} as const;
