import type { View } from 'react-native';

export type CaptureOptions = { format: 'png' | 'jpg'; quality: number };

/** What a view shows, as a data address. On Android the view needs `collapsable={false}`. */
export type CaptureView = (view: View, options: CaptureOptions) => Promise<string>;
