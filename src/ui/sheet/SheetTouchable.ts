export { Touchable as SheetTouchable } from '../button/Touchable';
