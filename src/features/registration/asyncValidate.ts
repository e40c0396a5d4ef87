import { validateReferralCode } from '#/api/rest/endpoints';
import type { FormValues } from '#/core/form/formSlice';
import { getValueFromPath } from '#/core/data/getValueFromPath';

/**
 * Throws the service's word against the referral code, or none where no answer came. It needs no workflow: it knows no
 * session, and its failures concern the field alone.
 */
export async function asyncValidate({ referralCode: code }: FormValues) {
  if (!code) return;
  try {
    await validateReferralCode({ code });
  } catch (failure) {
    throw { referralCode: getValueFromPath<string>(failure, 'response.body.error') ?? undefined };
  }
}
