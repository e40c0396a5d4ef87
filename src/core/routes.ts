// Development screens
export const AUTH_STORYBOOK = 'AuthStoryBook';
export const DASHBOARD_STORYBOOK = 'DashboardStoryBook';

// Sign-in stack
export const AUTH = 'Auth';
export const AUTH_GREETING = 'AuthGreeting';
export const AUTH_LOGIN = 'AuthLogin';
export const AUTH_AUTO_LOGIN = 'AuthAutoLogin';
export const AUTH_REGISTER = 'AuthRegister';
export const SIGN_IN_VARIANTS = 'SignInVariants';
export const AUTH_TERMS_OF_USE = 'AuthTermsOfUse';
export const AUTH_PRIVACY_POLICY = 'AuthPrivacyPolicy';
export const AUTH_COUNTRY_LANGUAGE = 'AuthCountryLanguage';
export const AUTH_FORGOT_PASSWORD = 'AuthForgotPassword';
export const AUTH_RECOVER_PASSWORD = 'AuthRecoverPassword';
export const AUTH_RECOVER_PASSWORD_CODE = 'AuthRecoverPasswordCode';
export const AUTH_TERMS_AND_PRIVACY = 'AuthTermsAndPrivacy';
export const AUTH_POLICY_TERMS = 'AuthPolicyTerms';

// Onboarding
export const ONBOARDING = 'Onboarding';
export const ONBOARDING_CAROUSAL = 'OnboardingCarousal';
export const ONBOARDING_COUNTRY_LANGUAGE = 'OnboardingCountryLanguage';
export const ONBOARDING_LOGIN = 'OnboardingLogin';
export const ONBOARDING_REGISTER = 'OnboardingRegister';
export const ONBOARDING_FORGOT_PASSWORD = 'OnboardingForgotPassword';
export const ONBOARDING_RECOVER_PASSWORD = 'OnboardingRecoverPassword';
export const ONBOARDING_RECOVER_PASSWORD_CODE = 'OnboardingRecoverPasswordCode';
export const ONBOARDING_TERMS_AND_PRIVACY = 'OnboardingTermsAndPrivacy';
export const ONBOARDING_TERMS_OF_USE = 'OnboardingTermsOfUse';
export const ONBOARDING_PRIVACY_POLICY = 'OnboardingPrivacyPolicy';
export const ONBOARDING_SELECT_RECYCLING = 'OnboardingSelectRecycling';
export const ONBOARDING_RECYCLING_HABIT = 'OnboardingRecyclingHabit';
export const ONBOARDING_TRACK_IOS_14 = 'OnboardingTrackIos14';
export const ONBOARDING_SELECT_RECYCLING_CONFIRMATION = 'OnboardingSelectRecyclingConfirmation';

// Notifications, verification and terms
export const PUSH_NOTIFICATIONS = 'PushNotificaitons';
export const PUSH_NOTIFICATIONS_SCREEN = 'PushNotificaitonsScreen';
export const PHONE_VERIFY_SCREEN = 'PhoneVerifyScreen';
export const PHONE_VERIFY_CODE = 'PhoneVerifyCode';
export const EMAIL_VERIFY_SCREEN = 'EmailVerifyScreen';
export const EMAIL_VERIFY_CODE = 'EmailVerifyCode';
export const SETTINGS_EMAIL_VERIFY_SCREEN = 'SettingsEmailVerifyScreen';
export const SETTINGS_EMAIL_VERIFY_CODE = 'SettingsEmailVerifyCode';
export const RECOVER_PASSWORD_EXPIRED = 'RecoverPasswordExpired';
export const ACCEPT_TERMS = 'AcceptTerms';
export const ACCEPT_TERMS_OF_USE = 'AcceptTermsOfUse';

// Profile stack
export const PROFILE_STACK = 'Profile_Stack';
export const PROFILE = 'Profile';
export const TROPHY_CASES = 'TrpophyCase';
export const HISTORY = 'History';
export const SETTINGS = 'ProfileSettings';
export const HOW_IT_WORKS_PROFILE = 'HowItWorksProfile';
export const HOW_IT_WORKS = 'HowItWorksContent';

// App root and dashboard
export const APP = 'App';
export const DASHBOARD = 'Dashboard';
export const DASHBOARD_MAIN = 'DashboardMain';
export const SCANNER = 'Scanner';
export const HISTORY_DASHBOARD = 'HISTORY_DASHBOARD';
export const DASHBOARD_TERMS_AND_PRIVACY = 'DashboardTermsAndPrivacy';
export const DASHBOARD_TERMS_OF_USE = 'DashboardTermsOfUse';
export const DASHBOARD_PRIVACY_POLICY = 'DashboardPrivacyPolicy';
export const DASHBOARD_INVITE_FRIENDS = 'DashboardInviteFriends';
export const DASHBOARD_INVITE_FRIENDS_QR = 'DashboardInviteFriendsQr';
export const DASHBOARD_DELETE_ACCOUNT = 'DashboardDeleteAccount';

// Recycling bag
export const RECYCLING_BAG_SCANNER = 'RecyclingBagScanner';
export const RECYCLING_BAG_DASHBOARD = 'RecyclingBagDashboard';
export const RECYCLING_BAG_BASE = 'RecyclingBagBase';
export const RECYCLING_BAG_EDIT = 'EditRecyclingBag';

// Station creation from onboarding and dashboard
export const ONBOARDING_CREATE_STATION_FLOW = 'OnboardingCreateStationFlow';
export const ONBOARDING_CREATE_STATION_SELECT_MATERIALS = 'OnboardingCreateStationSelectMaterials';
export const ONBOARDING_CREATE_STATION_FLOW_TAKE_PHOTO = 'OnboardingCreateStationFlowPhoto';
export const ONBOARDING_CREATE_STATION_FLOW_CONFIRM_LOCATION = 'OnboardingCreateStationFlowConfirmLocation';
export const ONBOARDING_CREATE_STATION_FLOW_FINAL_FORM = 'OnboardingCreateStationFlowForm';
export const ONBOARDING_CREATE_STATIONS_NEARBY = 'OnboardingBasedCheckNearbyStation';
export const DASHBOARD_CREATE_STATION_NOTICE = 'DashboardCreateStationNotice';

// Scanner stack
export const RECYCLING_BAG = 'RecyclingBag';
export const STATION_SEARCH = 'StationSearch';
export const CONFIRM_SCAN = 'ConfirmScan';
export const SCANNER_INIT = 'ScannerInit';
export const SCANNER_INFO = 'ScannerInfo';
export const SCANNER_CHECKOUT = 'ScannerCheckout';
export const SCANNER_SCANNED_PRODUCTS = 'ScannerScannedProducts';
export const SCANNER_HOW_IT_WORKS = 'ScannerHowItWorks';
export const SCANNER_STATION_FORM = 'ScannerStationForm';
export const SCANNER_CREATE_STATION_INFO = 'ScannerCreateStationInfo';
export const SCANNER_CREATE_STATION_KIND_OF_STATION = 'ScannerCreateStationKindOfStation';
export const SCANNER_CREATE_STATION_KIND_OF_STATION_NEW = 'ScannerCreateStationKindOfStationNew';
export const SCANNER_CREATE_STATION_SELECT_ACCESS = 'ScannerCreateStationSelectAccess';
export const SCANNER_CREATE_STATION_SELECT_BUILDING = 'ScannerCreateStationSelectBuilding';
export const SCANNER_CREATE_STATION_SELECT_MATERIALS = 'ScannerCreateStationSelectMaterials';
export const SCANNER_CREATE_STATION_SELECT_REYCLING_BIN = 'ScannerCreateStationSelectRecyclingBin';
export const SCANNER_CREATE_STATION_SELECT_BIN_LOCATION = 'ScannerCreateStationSelectBinLocation';
export const SCANNER_CREATE_STATION_SELECT_BIN_DISTANCE = 'ScannerCreateStationSelectBinDistance';
export const SCANNER_CREATE_STATION_TAKE_PHOTO = 'ScannerCreateStationTakePhoto';
export const SCANNER_CREATE_STATION_CONFIRM_LOCATION = 'ScannerCreateStationConfirmLocation';
export const PRE_SCANS = 'PreScans';
export const SCANNER_PRE_SCAN_TUTORIAL = 'ScannerPreScanTutorial';
export const SCANNER_NEW_PACKAGE_PHOTO = 'ScannerNewPackagePhoto';
export const SCANNER_NEW_PACKAGE_PHOTO_BACK = 'ScannerNewPackagePhotoBack';
export const SCANNER_NEW_PACKAGE_FORM = 'ScannerNewPackageForm';
export const SCANNER_NEW_PACKAGE_LAST_CHECK = 'ScannerNewPackageLastCheck';
export const SCANNER_NEW_PACKAGE_RECEIPT = 'ScannerNewPackageReceipt';
export const SCANNER_RECEIPT = 'ScannerReceipt';

// Stations
export const STATIONS = 'Stations';
export const STATION_SUBMITTED = 'StationSubmitted';
export const STATION_REPORT = 'StationReport';
export const STATION_REPORT_TAKE_PHOTO = 'StationReportTakePhoto';
export const REPORT_SUCCESS = 'ReportSuccess';
export const STATION_UPDATE_PHOTO = 'StationUpdatePhoto';
export const STATIONS_STATION_FORM = 'StationsStationForm';
export const STATIONS_CREATE_STATION_INFO = 'StationsCreateStationInfo';
export const STATIONS_CREATE_STATION_KIND_OF_STATION = 'StationsCreateStationKindOfStation';
export const STATIONS_CREATE_STATION_KIND_OF_STATION_NEW = 'StationsCreateStationKindOfStationNew';
export const STATIONS_CREATE_STATION_SELECT_ACCESS = 'StationsCreateStationSelectAccess';
export const STATIONS_CREATE_STATION_SELECT_BUILDING = 'StationsCreateStationSelectBuilding';
export const STATIONS_CREATE_STATION_SELECT_MATERIALS = 'StationsCreateStationSelectMaterials';
export const STATIONS_CREATE_STATION_SELECT_REYCLING_BIN = 'StationsCreateStationSelectRecyclingBin';
export const STATIONS_CREATE_STATION_SELECT_BIN_LOCATION = 'StationsCreateStationSelectBinLocation';
export const STATIONS_CREATE_STATION_SELECT_BIN_DISTANCE = 'StationsCreateStationSelectBinDistance';
export const STATIONS_CREATE_STATION_TAKE_PHOTO = 'StationsCreateStationTakePhoto';
export const STATIONS_CREATE_STATION_CONFIRM_LOCATION = 'StationsCreateStationConfirmLocation';

// Balance, transfers, donations and bank accounts
export const BALANCE = 'Balance';
export const BALANCE_MAIN = 'BalanceMain';
export const BALANCE_TRANSACTION_RECEIPT = 'BalanceTransactionReceipt';
export const BALANCE_SELECT_RECIPIENT = 'BalanceSelectRecipient';
export const WEB_VIEW_BALANCE = 'WebViewBalance';
export const BALANCE_PHONE_VERIFY_SCREEN = 'BalancePhoneVerifyScreen';
export const BALANCE_PHONE_VERIFY_CODE = 'BalancePhoneVerifyCode';
export const DONATIONS = 'Donations';
export const ORGANIZATION_SCREEN = 'OrganizationScreen';
export const TRANSFERS = 'Transfers';
export const TRANSFER_COINS = 'TransfersCoins';
export const TRANSFER_CASH = 'TransfersCash';
export const DONATION_PHONE_VERIFY_SCREEN = 'DonationPhoneVerifyScreen';
export const DONATION_PHONE_VERIFY_CODE = 'DonationPhoneVerifyCode';
export const OLD_STORE = 'OldStore';
export const TROPHY_DETAILS_REWARDS = 'TrophyDetailsRewards';
export const BANK_ACCOUNTS = 'BankAccounts';
export const BANK_ACCOUNTS_ADD = 'BankAccountsAdd';
export const REDEEM_MONEY_FORM = 'RedeemMoneyForm';

// Vouchers, cashback receipts and their verification
export const VOUCHERS_BRANDS_LIST = 'VouchersBrandsList';
export const VOUCHERS_LIST = 'VouchersList';
export const MONEY_VOUCHERS = 'MoneyVouchers';
export const VOUCHER = 'Voucher';
export const REDEEMED_VOUCHER = 'RedeemedVoucher';
export const RECEIPTS_INTRO = 'ReceiptsIntro';
export const RECEIPTS_BRANDS_LIST = 'ReceiptsBrandsList';
export const RECEIPTS_VOUCHERS_LIST = 'ReceiptsVouchersList';
export const RECEIPT_FORM_CREATE = 'ReceiptFormCreate';
export const RECEIPT_FORM_EDIT = 'ReceiptFormEdit';
export const RECEIPT_FORM_VIEW = 'ReceiptFormView';
export const RECEIPT_FORM_PHOTO = 'ReceiptFormPhoto';
export const RECEIPT_FORM_SUBMITTED = 'ReceiptFormSubmitted';
export const CASHBACK_HISTORY = 'CashbackHistory';
export const MY_CASHBACK_LIST = 'MY_CASHBACK_LIST';
export const UPLOAD_RECEIPT = 'UPLOAD_RECEIPT';
export const RECEIPT_PREVIEW = 'RECEIPT_PREVIEW';
export const VOUCHERS_PHONE_VERIFY_SCREEN = 'VouchersPhoneVerifyScreen';
export const VOUCHERS_PHONE_VERIFY_CODE = 'VouchersPhoneVerifyCode';
export const REDEEM_MONEY_PHONE_VERIFY_SCREEN = 'RedeemMoneyPhoneVerifyScreen';
export const REDEEM_MONEY_PHONE_VERIFY_CODE = 'RedeemMoneyPhoneVerifyCode';
export const ADD_ACCOUNT_BANK_SELECT = 'AddAccountBankSelect';
export const REDEEM_PRIVACY_POLICY = 'RedeemPrivacyPolicy';

// Help, partners, statistics, news and surveys
export const HELP = 'Help';
export const PROBLEM_REPORT = 'ProblemReport';
export const FAQ = 'FAQ';
export const OUR_PARTNERS = 'OurPartners';
export const OUR_PARTNERS_FROM_SCANNER = 'OUR_PARTNERS_FROM_SCANNER';
export const DASHBOARD_STATISTICS = 'DashboardStatistics';
export const DASHBOARD_RECOVER_PASSWORD_NEW = 'DashboardRecoverPasswordNew';
export const DASHBOARD_RECOVER_PASSWORD_NEW_SCANNER = 'DashboardRecoverPasswordNewScanner';
export const RECYCLABLE_PRODUCTS = 'RecyclableProducts';
export const DEPOSIT_VALUE_BRAND_LIST = 'DEPOSIT_VALUE_BRAND_LIST';
export const HOW_IT_WORKS_HELP = 'HowItWorksHelp';
export const NEWS_CENTER_DASHBOARD = 'NewsCenterDashboard';
export const NEWS_CENTER_INNER_DASHBOARD = 'NewsCenterInnerDashboard';
export const NEWS_CENTER_INNER_DASHBOARD_VIDEO = 'NewsCenterInnerDashboardVideo';
export const SURVEY = 'Survey';
export const SURVEY_SCREEN = 'SurveyCenter';
export const SURVEY_SCREEN_SUBMITTED = 'SurveyCenterSubmitted';

// Brand onboarding, trophies, challenges and impact
export const TOBRIN_ONBOARDING = 'TobrinOnboarding';
export const TROPHIES = 'Trophies';
export const TROPHY_DETAILS = 'TrophyDetails';
export const CHALLENGES = 'Challenges';
export const CHALLENGE_IMAGE_BASE = 'ChallengeImageBaseStack';
export const CHALLENGE_IMAGE_AMOUNT_SELECT = 'ChallengeImageBasedAmountSelect';
export const CHALLENGE_IMAGE_UPLOAD = 'ChallengeImageBasedImageUpload';
export const CHALLENGE_IMAGE_LAST_CHECK = 'ChallengeImageBasedLastCheck';
export const CHALLENGE_IMAGE_BASE_SUCCESS = 'ChallengeImageBasedSuccess';
export const CHALLENGES_HISTORY = 'ChallengesHistory';
export const IMPACT = 'Impact';

// Shopping lists and households
export const SHOPPING_LIST = 'SHOPPING_LIST';
export const SHOPPING_LIST_SETTINGS = 'SHOPPING_LIST_SETTINGS';
export const SHOPPING_PRODUCT_LIST = 'SHOPPING_PRODUCT_LIST';
export const SHOPPING_LIST_QR_SHARE = 'SHOPPING_LIST_QR_SHARE';
export const SHOPPING_LIST_SCANNER = 'SHOPPING_LIST_SCANNER';
export const SHOPPING_SCANNER_ADD_MANUALLY = 'SHOPPING_SCANNER_ADD_MANUALLY';
export const SHOPPING_LIST_ADD_FROM_HISTORY = 'SHOPPING_LIST_ADD_FROM_HISTORY';
export const HOUSEHOLD_QR_SHARE = 'HOUSEHOLD_QR_SHARE';
export const HOUSEHOLD_MOVE_CONFIRM = 'HouseholdMoveConfirm';
export const SHARED_RECYCLING_BAGS = 'SharedRecyclingBags';
export const CREATE_RECYCLING_BAG = 'CreateRecyclingBag';
export const FETCHING_NEW_BAG = 'FetchingNewBag';
export const HOUSEHOLD_SETTINGS = 'HouseholdSettings';

// Videos, charities, maintenance, journey, shipping and demo
export const YOUTUBE_VIDEO_DETAILS = 'YOUTUBE_VIDEO_DETAILS';
export const CHARITY_DETAILS_IMPACT = 'CHARITY_DETAILS_IMPACT';
export const CHARITY_DETAILS_DASHBOARD = 'CHARITY_DETAILS_DASHBOARD';
export const CHARITY_DETAILS_STATIONS = 'CHARITY_DETAILS_STATIONS';
export const TROPHY_DETAILS_PROFILE = 'TROPHY_DETAILS_PROFILE';
export const MAINTENANCE = 'MAINTENANCE';
export const REPORT_PACKAGE = 'REPORT_PACKAGE';
export const JOURNEY_STACK = 'JOURNEY_STACK';
export const JOURNEY = 'JOURNEY';
export const LEVELS = 'LEVELS';
export const MISSIONS_HISTORY = 'MISSIONS_HISTORY';
export const SHIPPING = 'SHIPPING';
export const SHIPPING_CONFIRM = 'SHIPPING_CONFIRM';
export const DEMO_SCAN = 'DEMO_SCAN';
export const DEMO_MAP = 'DEMO_MAP';
export const DEMO_RECEIPT = 'DEMO_RECEIPT';
export const DEMO_SCAN_INIT = 'DEMO_SCAN_INIT';
