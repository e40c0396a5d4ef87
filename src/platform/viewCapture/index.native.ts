import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './types';

export type * from './types';

export const captureView: CaptureView = async (view, options) => captureRef(view, { ...options, result: 'data-uri' });
