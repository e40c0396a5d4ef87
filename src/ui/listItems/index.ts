export { CardBlock } from '../blocks/CardBlock';
export { NumericListItem } from '../blocks/NumericListItem';
export { CheckboxLine } from './CheckboxLine';
export { DefaultDateSeparator } from './DefaultDateSeparator';
export { FlagLineItem } from './FlagLineItem';
export { RadioItem } from './RadioItem';
