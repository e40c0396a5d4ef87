import { serviceTime } from '#/core/time/serviceClock';
import { deviceInfo } from '#/services/deviceInfo';

/** The phone as every sign-in describes it. Whoever signs in approves the terms with it. */
export function signInAppData(country: string) {
  const now = new Date(serviceTime()).toISOString();
  return {
    ...deviceInfo,
    user_terms: true,
    date_approve_term_of_user: now,
    date_approve_privacy_policy: now,
    country,
  };
}
