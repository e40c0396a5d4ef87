import { randomBytes } from 'node:crypto';

/** An id as the service's documents carry it: 24 hexadecimal digits. */
export const newId = (): string => randomBytes(12).toString('hex');
