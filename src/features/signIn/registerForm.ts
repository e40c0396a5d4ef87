import { toLatinDigits } from '#/core/text/toLatinDigits';
import { trimCopied } from '#/core/text/trimCopied';

/** A social sign-in takes the referral code from the open form of this name. */
export const REGISTER_FORM = 'register';

type Referral = {
  referralCode?: string;
  /** While the code is being changed, and not saved yet. */
  referralDraft?: string;
};

/** Whoever goes on without saving wants the code that stands there. */
export const referralCodeOf = ({ referralCode, referralDraft }: Referral) =>
  referralDraft === undefined ? referralCode : toLatinDigits(trimCopied(referralDraft));
