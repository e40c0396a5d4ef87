import type { ComponentType } from 'react';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { Field } from '#/ui/form/Field';
import { InputText } from '#/ui/form/InputText';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { MISSING_DATA, type PackageAnswers } from '../missingData';
import { selectPackageTypes } from '../newPackageSelectors';
import { ChoiceChips } from './ChoiceChips';
import { MaterialField } from './MaterialField';
import { PACKAGE_SIZES, SizeInput } from './SizeInput';

const { PACKAGE_NAME, BRAND_NAME, PACKAGE_SIZE, MATERIAL, PACKAGE_WRAPPER } = MISSING_DATA;
const { productName, brand, size, material } = messages.app.scanner.productCard.addPackage;
const { addProductName, addBrandName, addSize, addMaterial, addPackagingType } = messages.app.scanner.addPackageReceipt;

export const ANSWER_LABELS = {
  [PACKAGE_NAME]: addProductName,
  [BRAND_NAME]: addBrandName,
  [MATERIAL]: addMaterial,
  [PACKAGE_WRAPPER]: addPackagingType,
  [PACKAGE_SIZE]: addSize,
};

type FieldsProps = { onSubmitEditing?: () => void };

function NameField({ name, ...props }: FieldsProps & { name: typeof PACKAGE_NAME | typeof BRAND_NAME }) {
  const text = useText();
  return <Field {...props} name={name} component={InputText} label={text(ANSWER_LABELS[name])} />;
}

function SizeField() {
  const text = useText();
  return <Field name={PACKAGE_SIZE} component={SizeInput} label={text(addSize)} />;
}

/** A material, and then one of the types that exist in it, if any do. */
function MaterialAndType() {
  const text = useText();
  const { values, change } = useFormStatus<PackageAnswers>();
  const types = useSelect(selectPackageTypes).filter((type) =>
    type.supported_on_material_id.includes(values[MATERIAL] ?? ''),
  );

  function onChoose() {
    change(PACKAGE_WRAPPER, undefined);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_MATERIAL);
  }
  return (
    <>
      <MaterialField name={MATERIAL} label={text(addMaterial)} onChoose={onChoose} />
      {types.length > 0 && (
        <Field name={PACKAGE_WRAPPER} component={ChoiceChips} label={text(addPackagingType)} options={types} />
      )}
    </>
  );
}

export type Question = {
  texts: { title: TextDescriptor; desc: TextDescriptor };
  Fields: ComponentType<FieldsProps>;
  initialValues?: PackageAnswers;
  saveEvent: AnalyticsEvent;
};

export const INITIAL_SIZE = { [PACKAGE_SIZE]: PACKAGE_SIZES[0] };

/** All but the photo, which has a screen of its own. */
export const QUESTIONS: Record<string, Question> = {
  [PACKAGE_NAME]: {
    texts: productName,
    Fields: (props) => <NameField {...props} name={PACKAGE_NAME} />,
    saveEvent: ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_SAVE_PRODUCT_NAME,
  },
  [BRAND_NAME]: {
    texts: brand,
    Fields: (props) => <NameField {...props} name={BRAND_NAME} />,
    saveEvent: ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_SAVE_BRAND_NAME,
  },
  [MATERIAL]: {
    texts: material,
    Fields: MaterialAndType,
    saveEvent: ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_SAVE_MATERIAL_AND_TYPE,
  },
  [PACKAGE_SIZE]: {
    texts: size,
    Fields: SizeField,
    initialValues: INITIAL_SIZE,
    saveEvent: ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_SAVE_SIZE,
  },
};
