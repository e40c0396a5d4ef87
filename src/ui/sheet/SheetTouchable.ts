import { TouchableOpacity as SheetHostTouchable } from '@gorhom/bottom-sheet';
import { Platform, TouchableOpacity } from 'react-native';

/** On Android a sheet's drag can swallow the taps of an ordinary touchable. */
export const SheetTouchable = Platform.OS === 'android' ? SheetHostTouchable : TouchableOpacity;
