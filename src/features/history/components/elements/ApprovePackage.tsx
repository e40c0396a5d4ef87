import messages, { useLanguage, useText, type TextDescriptor } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { getValuesString } from '../valueChips';
import { DetailRow, ElementFrame, amountChips, type ElementProps } from './ElementFrame';

const texts = messages.app.scanner.addPackageReceipt;

const LABELS: Partial<Record<string, TextDescriptor>> = {
  brand_name: texts.addBrandName,
  package_name: texts.addProductName,
  package_size: texts.addSize,
  image: texts.addPhoto,
  material: texts.addMaterial,
  package_wrapper_type: texts.addPackagingType,
};

/** Package data that the user has supplied, with what each piece earned. */
export function ApprovePackage(props: ElementProps) {
  const text = useText();
  const { locale } = useLanguage();
  const { data } = props;
  const { currency, rate } = data.currency && data.rate ? data : props;

  const details = data.rewards_details.flatMap((detail, index) => {
    const [field, values] = Object.entries(detail)[0] ?? [];
    const chips = values ? getValuesString({ values, currency, rate }) : [];
    if (!field || !chips.length) return [];
    const name = text(LABELS[field]);
    // German nouns keep their capital.
    const label = text(texts.added, { value: locale === 'de' ? name : name.toLowerCase() });
    return <DetailRow key={index} label={label} chips={values?.cash === 0 && values.points === 0 ? null : chips} />;
  });

  const barcode = text(messages.app.modals.validatePreScanFail.code, { code: data.package?.code });
  return (
    <ElementFrame
      icon="verified"
      color={colors.MAIN_BLUE_200}
      title={data.package_name === '-' ? barcode : data.package_name}
      wraps
      chips={amountChips({ data, currency, rate })}
    >
      {details}
    </ElementFrame>
  );
}
