export { CheckboxLine } from './CheckboxLine';
export { DefaultDateSeparator } from './DefaultDateSeparator';
export { FlagLineItem } from './FlagLineItem';
export { RadioItem } from './RadioItem';
