import { View } from 'react-native';
import { useKeyboardHeight } from '#/platform/keyboard';

/** Last in a scrolling form, it lets the form's end be scrolled above the keyboard. */
export const KeyboardHeight = () => <View style={{ width: '100%', height: useKeyboardHeight() }} />;
