import { Platform } from 'react-native';

/** Properties for the screen readers of phones. A browser's reader finds its way by roles. */
export const onPhones = <Props>(props: Props) => (Platform.OS === 'web' ? null : props);

/** For what the control beside it says already, and for signs without a meaning of their own. */
export const silent = onPhones({ 'aria-hidden': true });

/** An iPhone reads no picture without this. On Android it would keep the picture's name out of a button's. */
export const namedPicture = (name?: string) => (Platform.OS === 'ios' ? { accessible: Boolean(name) } : null);
