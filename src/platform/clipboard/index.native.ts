import { setStringAsync } from 'expo-clipboard';
import type { CopyText } from './types';

export type * from './types';

export const copyText: CopyText = (text) => setStringAsync(text).catch(() => false);
