import type { ScanRecord } from '#/api/records/scan';
import type { ProfileChange } from '#/core/user/accountRequests';

const USUAL_LIMIT = '18';

/** The age that texts about a restricted product name. */
export const shownAgeLimit = ({ gpcCategory }: Pick<ScanRecord, 'gpcCategory'>): string =>
  String(gpcCategory?.age_restriction || USUAL_LIMIT);

/** What saving a birthday, as "MM-DD-YYYY", on a product's card changes in the profile. */
export const birthdayChange = (date_of_birth: string, { value }: Pick<ScanRecord, 'value'>): ProfileChange => {
  const { age_restriction_value_token } = value ?? {};
  return { date_of_birth, ...(age_restriction_value_token && { age_restriction_value_token }) };
};
