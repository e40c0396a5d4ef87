import { AccessibilityInfo } from 'react-native';

export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();
