import { createSelector } from '@reduxjs/toolkit';
import type { ImageSourcePropType } from 'react-native';
import type { RootState } from '#/app/reducers';
import { selectRedeemTransferLimitWeeks } from '../appInfo/appInfoSelectors';
import { selectCountryCode, selectLocale } from '../appSettings/appSettingsSelectors';
import { PERMISSION_FLAGS } from '../constants';
import { betweenDates } from '../dates/betweenDates';
import { today } from '../dates/useToday';
import { NAME_FLITT } from '../locale/nameFlitt';
import { normalizeCurrencySymbol, normalizeCurrencySymbolISO } from '../money/ExchangeCurrencyHelper';
import { createPropertySelectorCreator } from '../store/propertySelector';
import { shared } from '../store/shared';
import { serviceTime } from '../time/serviceClock';
import { ageInYears } from './ageInYears';
import type { UserState } from './UserState';

export const selectRoot = () => (state: RootState) => state.user;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

const fromUser = <Value>(read: (user: UserState) => Value) => shared(() => createSelector([selectRoot()], read));

// Account
export const selectId = createPropertySelector('id');
export const isLoggedIn = fromUser(({ id }) => Boolean(id));
export const selectEmail = createPropertySelector('email');

/** Whether an address is the user's. The service may not write it as they have typed it. */
export const selectIsOwnEmail = shared(() =>
  createSelector(
    [selectEmail()],
    (own) => (email: string | undefined) => Boolean(own) && email?.toLowerCase() === own?.toLowerCase(),
  ),
);
export const selectUsername = createPropertySelector('username');
export const selectPassword = createPropertySelector('password');
export const selectLastName = createPropertySelector('last_name');
export const selectFirstName = fromUser((user) => user.first_name ?? '');
export const selectLastAcceptTermsDate = createPropertySelector('dateAcceptTermsOfUse');
/** By how many milliseconds the phone's clock is ahead of the service's. */
export const selectTimeOffset = createPropertySelector('serverDateTimeOffset');
export const selectUserCreationDate = createPropertySelector('created');
export const selectInviteCode = createPropertySelector('invite_code');
export const selectInviteDeepLink = createPropertySelector('invite_deep_link');
export const selectOnboarding = createPropertySelector('onboarding');
export const selectIsNewUser = createPropertySelector('isNewUser');
export const selectScanCounter = createPropertySelector('scanCounter');
export const selectChallengePreference = createPropertySelector('challengePreference');
export const selectIsRemoveCap = fromUser((user) => user.permission_flags.includes(PERMISSION_FLAGS.REMOVE_CAP));

/** The user's name; someone without one goes by the mascot's name and their number. */
export const selectName = fromUser(({ id, first_name: firstName, last_name: lastName }) =>
  firstName || (lastName && lastName !== NAME_FLITT) ? `${firstName ?? ''} ${lastName ?? ''}` : `${NAME_FLITT} #${id}`,
);

export const selectCheckProfileInfo = fromUser((user) =>
  Boolean(user.img?.source && user.first_name && user.last_name && user.gender && user.dateOfBirth),
);

/** The account is old enough to redeem, as far as its date can be read. */
export const selectIsPossibleRedeem = () => {
  const [selectCreated, selectLimit] = [selectUserCreationDate(), selectRedeemTransferLimitWeeks()];
  // No memo: it would keep the time too.
  return (state: RootState) => !(betweenDates('week', selectCreated(state), serviceTime()) < selectLimit(state));
};

// Signing in
export const isInProgress = createPropertySelector('inProgress');
export const selectAuthError = createPropertySelector('authError');
export const selectSocialWasRegistered = createPropertySelector('socialWasRegistered');
export const selectShouldCreateNewAccount = createPropertySelector('shouldCreateNewAccount');
export const selectSignUpService = createPropertySelector('signUpService');
export const recoverPasswordInProgress = createPropertySelector('recoverPasswordInProgress');
export const recoverPasswordError = createPropertySelector('recoverPasswordError');
export const recoverPasswordEmail = createPropertySelector('recoverPasswordEmail');
export const selectRecoverPasswordDate = createPropertySelector('recoverPasswordDate');

// Verification
export const isEmailVerified = createPropertySelector('emailVerified');
export const isEmailVerifyInProgress = createPropertySelector('emailVerifyInProgress');
export const selectEmailVerifyDate = createPropertySelector('emailVerifyDate');
export const selectEmailVerifiedMode = createPropertySelector('emailVerifiedMode');
export const isPhoneVerified = createPropertySelector('phoneVerified');
export const selectPhoneAlreadyInUse = createPropertySelector('phoneAlreadyInUse');
export const selectPhoneError = createPropertySelector('phoneError');
export const selectPhoneValidateId = createPropertySelector('phoneValidateId');
export const selectPhoneVerifyError = createPropertySelector('phoneVerifyerror');
export const selectShouldShowVerifyPhoneNotification = createPropertySelector('shouldShowVerifyPhoneNotification');
export const selectVerificationDate = createPropertySelector('verificationDate');

// Phone number
export const selectPhoneRaw = createPropertySelector('phone');
export const selectPhoneNumber = selectPhoneRaw;
export const selectUserPhone = selectPhoneRaw;
export const selectPhoneNoPlus = fromUser(({ phone }) => phone && phone.replace('+', ''));

// Money
export const selectCurrency = createPropertySelector('currency');

export const selectCurrencySymbol = shared(() =>
  createSelector([selectCurrency(), selectLocale(), selectCountryCode()], (currency = 'SEK', language, countryCode) =>
    normalizeCurrencySymbol({ currency, language, countryCode }),
  ),
);

export const currencySymbolISO = fromUser(({ currency = 'SEK' }) => normalizeCurrencySymbolISO({ currency }));

export const selectUserExchangeRate =
  () =>
  ({ user, appInfo }: RootState) =>
    appInfo.exchangeRates?.[user.currency ?? ''];

export const selectUserPointsRate =
  () =>
  ({ user, appInfo }: RootState) =>
    appInfo.pointsRates?.[user.currency ?? ''];

// Picture
const defaultBird: ImageSourcePropType = require('#/assets/defaultBird.png');

export const selectProfileImage = fromUser(({ img }): ImageSourcePropType => {
  const uri = img?.source || img?.url;
  return uri ? { uri } : defaultBird;
});

export const isImageUpdateInProgress = fromUser(({ img }) => Boolean(img?.inProgress));
export const selectImageUploadError = fromUser(({ img }) => img?.error || '');
export const selectImageFailures = fromUser(({ img }) => img?.failures ?? 0);

// Preferences
export const selectPreferences = createPropertySelector('preferences');
export const selectPushNotificationsToken = createPropertySelector('pushNotificationsToken');
export const selectIsNotificationPopupVisibleRecycleReopen = createPropertySelector(
  'isNotificationPopupVisibleRecycleReopen',
);
export const selectEnabledPushNotifications = fromUser(({ preferences }) => preferences?.enabledPushNotifications);
export const selectEnabledEmailNotifications = fromUser(({ preferences }) => preferences?.enabledEmailNotifications);
export const selectSelectedPreferredStation = fromUser(({ preferences }) => preferences?.preferred_station);
export const selectPreferredStation = fromUser(({ preferences }) => preferences?.preferred_station || '');
export const selectRecyclingHabit = fromUser(({ preferences }) => preferences?.recycling_habit || '');
export const selectHideGetStarted = fromUser(({ preferences }) => preferences?.hideGetStarted);
export const selectSelectedPrivateStationType = fromUser(({ preferences }) =>
  Boolean(preferences?.preferred_station?.includes('private')),
);

// Recycling
export const selectRecycleHistory = createPropertySelector('recycleHistory');

export const selectRecycledTimesBaseOnHistory = shared(() =>
  createSelector([selectRecycleHistory()], (history) => history.reduce((sum, { amountTimes }) => sum + amountTimes, 0)),
);

// Gifts
export const selectGiftPromoCode = createPropertySelector('giftPromoCode');
export const selectGiftReward = createPropertySelector('giftReward');
export const selectGiftError = createPropertySelector('giftError');

// Age
/** It may change at midnight. */
export const selectUserAge = shared(() => createSelector([createPropertySelector('dateOfBirth')(), today], ageInYears));

type Product = { gpcCategory?: { age_restriction?: number | null } | null } | null | undefined;

const ageLimit = (product: Product) => product?.gpcCategory?.age_restriction ?? null;

const isTooYoung = (age: number | null, limit: number | null) => limit !== null && (age === null || age < limit);

/** Whether a product's age limit hides it from the user. */
export const selectIsHiddenByAge = shared(() =>
  createSelector([selectUserAge()], (age) => (product: Product) => isTooYoung(age, ageLimit(product))),
);

/** What a product's card may show: all of it, nothing, or first the question for the user's birthday. */
export const selectCheckUserRestrictedView = shared(() =>
  createSelector(
    [selectUserAge(), (_state: RootState, { scan }: { scan: Product }) => ageLimit(scan)],
    (age, limit) => {
      const isUnderAgeRestriction = isTooYoung(age, limit);
      return {
        isUnderAgeRestriction,
        showBirthdayPicker: isUnderAgeRestriction && age === null,
        showRestrictedCard: isUnderAgeRestriction && age !== null,
      };
    },
  ),
);

export const selectCheckUserRestrictedHistory = shared(() =>
  createSelector([selectUserAge(), (_state: RootState, { data }: { data: Product }) => ageLimit(data)], isTooYoung),
);
