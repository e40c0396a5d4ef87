import { Platform, type ViewStyle } from 'react-native';

/** A browser scrolls even hidden overflow to reach a focused field, which would leave what slides in out of its place. */
export const unscrollable = Platform.select({ web: { overflowX: 'clip', overflowY: 'clip' } }) as ViewStyle | undefined;
