import { settings } from '#/core/config/settings';
import { marketing } from '#/platform/marketing';
import { debugLogger } from '../analytics/debugLogger';
import { unchangedEvents, type IdentifiedUser, type ProviderEvent } from '../analytics/providerTypes';
import { deviceInfo } from '../deviceInfo';

marketing.start({ apiKey: settings.brazeKey, endpoint: settings.brazeEndpoint });

const { setCustomUserAttribute } = marketing;

/** The service knows one English only. */
const toLanguage = (lang = '') => (['en_global', 'en_gb', 'en_GB'].includes(lang) ? 'en' : lang);

/** Answers whether one of the fields differs between two records; a missing field is as good as an empty one. */
const differenceOf =
  (user: IdentifiedUser, previous: IdentifiedUser | null | undefined) =>
  (...fields: (keyof IdentifiedUser)[]) =>
    fields.some((field) => (user[field] ?? null) !== (previous?.[field] ?? null));

type Differs = ReturnType<typeof differenceOf>;

function writeNames(user: IdentifiedUser, differs: Differs) {
  const firstName = user.first_name || user.fullname;
  if (differs('fullname', 'first_name') && firstName) marketing.setFirstName(firstName);
  if (differs('last_name') && user.last_name) marketing.setLastName(user.last_name);
}

function writeGender({ gender }: IdentifiedUser, differs: Differs) {
  if (!differs('gender')) return;
  setCustomUserAttribute('gender', gender);
  if (gender) marketing.setGender(gender.charAt(0));
}

function writeBirthday(dateOfBirth: string) {
  const [month, day, year] = dateOfBirth.split('-').map(Number);
  marketing.setDateOfBirth(year!, month!, day!);
}

function writeProfile(user: IdentifiedUser, previous?: IdentifiedUser | null) {
  const differs = differenceOf(user, previous);
  const id = String(user.id);
  const language = toLanguage(user.lang);

  if (differs('id')) marketing.changeUser(id);
  if (differs('email')) marketing.setEmail(user.email ?? null);
  writeNames(user, differs);
  if (language && language !== previous?.lang) marketing.setLanguage(language);
  if (differs('countryCode')) marketing.setCountry(user.countryCode ?? '');

  for (const setting of ['enabledPushNotifications', 'enabledEmailNotifications'] as const) {
    const value = user.preferences?.[setting];
    if (value !== previous?.preferences?.[setting]) setCustomUserAttribute(setting, value);
  }
  if (differs('is_blocked')) setCustomUserAttribute('is_blocked', user.is_blocked);
  if (differs('id')) setCustomUserAttribute('user_id_ends_with', Number(id.at(-1)));
  if (differs('emailVerified')) setCustomUserAttribute('emailVerified', user.emailVerified);
  if (differs('phoneVerified')) setCustomUserAttribute('phoneVerified', user.phoneVerified);
  writeGender(user, differs);

  const city = deviceInfo.infoByIP?.city;
  if (city) {
    marketing.setHomeCity(city);
    setCustomUserAttribute('city', city);
  }
  const locality = deviceInfo.infoBDCByIP?.locality;
  if (locality) setCustomUserAttribute('locality', locality);
  setCustomUserAttribute('is_deleted', false);
  if (user.dateOfBirth) writeBirthday(user.dateOfBirth);
}

/** Keeps the marketing profile in step with the user, writing only what changed since the last sign-in. */
export const brazeProvider = {
  ...unchangedEvents,

  identifyUser(user: IdentifiedUser, previous?: IdentifiedUser | null) {
    try {
      if (user.id) writeProfile(user, previous);
    } catch (error) {
      debugLogger.error(error);
    }
  },

  /** An edit brings only some of the fields. Those that it lacks stay as they are. */
  updateUserAttributes(changes: IdentifiedUser, previous?: IdentifiedUser | null) {
    const differs = differenceOf({ ...previous, ...changes }, previous);
    writeNames(changes, differs);
    writeGender(changes, differs);
    if (changes.dateOfBirth && differs('dateOfBirth')) writeBirthday(changes.dateOfBirth);
  },

  sendEvent({ eventName, eventData }: ProviderEvent) {
    marketing.logCustomEvent(eventName, { ...eventData });
  },
};
