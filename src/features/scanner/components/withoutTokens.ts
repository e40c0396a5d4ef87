import type { ScanRecord } from '#/api/records/scan';

/** A package for analytics: without the signatures that let its holder speak for the user. */
export function withoutTokens<Scan extends Partial<ScanRecord>>(scan: Scan) {
  const { token: _token, value, ...rest } = scan as Scan & { token?: string };
  const { age_restriction_value_token: _ageToken, ...amounts } = value ?? {};
  return { ...rest, value: amounts };
}
