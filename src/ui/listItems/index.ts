export { CardBlock } from '../blocks/CardBlock';
export { NumericListItem } from '../blocks/NumericListItem';
export { CheckboxLine } from './CheckboxLine';
export { DefaultDateSeparator } from './DefaultDateSeparator';
export { FlagLineItem } from './FlagLineItem';
export { RadioItem } from './RadioItem';

export { BankAccount } from '#/features/bankAccounts/components/BankAccount';
export { BrandItem } from '#/features/brands/components/BrandItem';
export { PartnerCell } from '#/features/brands/components/PartnerCell';
export { RecipientCard } from '#/features/payments/components/RecipientCard';
export { NewProductCardsStat } from '#/features/productCard/components/NewProductCardsStat';
export { ScanCodeUniqueQR } from '#/features/productCard/components/ScanCodeUniqueQR';
export { ScannedErrorCard } from '#/features/productCard/components/ScannedErrorCard';
export { ScannedProductCard } from '#/features/productCard/components/ScannedProductCard';
export { RecyclingBagDateSeparator } from '#/features/recyclingBag/components/RecyclingBagDateSeparator';
export { RecyclingBagItem } from '#/features/recyclingBag/components/RecyclingBagItem';
export { ProductCard } from '#/features/scanner/components/ProductCard';
