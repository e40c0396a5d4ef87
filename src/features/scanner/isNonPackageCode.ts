import type { ScannedItem } from './scanRequest';

/** What codes begin with that join a network, sign somebody in, pay, or tell of a person. Many hold a secret. */
const OTHER_USES =
  /^(wifi|dpp|otpauth|otpauth-migration|fido|lpa|begin|mecard|bizcard|tel|sms|smsto|mms|mmsto|mailto|matmsg|geo|bitcoin|ethereum|upi):/i;

/** Whether a code that the camera has seen can't be a package's. */
export const isNonPackageCode = ({ code }: ScannedItem) => typeof code === 'string' && OTHER_USES.test(code.trim());
