import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackageQuestionDrawing } from '#/assets/illustrations/PackageQuestionDrawing';
import { useSelect } from '#/core/store/useSelect';
import { selectPackageMaterials, selectPackageTypes } from '#/features/packageData/newPackageSelectors';
import { useLoadMaterials } from '#/features/packageData/useLoadMaterials';
import { selectPredictionImageId, selectPredictionResult } from '../../scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { InputSelect } from '#/ui/form/InputSelect';
import { InputText } from '#/ui/form/InputText';
import { InputTextMultiline } from '#/ui/form/InputTextMultiline';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { Border } from '#/ui/layout/Border';
import { Heading, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { RightLabelComponent } from './RightLabelComponent';
import { useSendReport } from '#/features/problemReport/useSendReport';

const { feedback } = messages.app.scanner.barcodeless;
const { cancel, save } = messages.app.commons.navigation;

/** Materials and object types go by the classifier's names for them. */
type Correction = Partial<Record<'brandNameValue' | 'materialTypeValue' | 'objectTypeValue' | 'feedbackValue', string>>;

type Choice = { name: string; import_name?: string };

const toOptions = (choices: Choice[]) => choices.map(({ name, import_name }) => ({ label: name, value: import_name }));
const known = (choices: Choice[], name?: string) =>
  choices.some(({ import_name }) => import_name === name) ? name : undefined;

type Props = { onClosePress: () => void; onSent: () => void };

/** What the classifier made of a photo, for the user to put right. */
export function InputModal({ onClosePress, onSent }: Props) {
  const text = useText();
  const sendReport = useSendReport();
  const imageId = useSelect(selectPredictionImageId);
  const predictionResult = useSelect(selectPredictionResult);
  const materials = useSelect(selectPackageMaterials);
  const types = useSelect(selectPackageTypes);
  useLoadMaterials();

  const typesOf = (materialName?: string) => {
    const material = materials.find(({ import_name }) => import_name === materialName);
    return types.filter(({ supported_on_material_id: ids }) => material && ids.includes(material.id));
  };

  const { brand, materialType, objectType } = predictionResult?.[0] ?? {};
  const materialTypeValue = known(materials, materialType?.value);
  const objectTypeValue = known(typesOf(materialTypeValue), objectType?.value);
  const suggested: Correction = { brandNameValue: brand?.value, materialTypeValue, objectTypeValue };

  async function submit({ brandNameValue, materialTypeValue, objectTypeValue, feedbackValue }: Correction) {
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_FEEDBACK_SUBMIT, {
      brandName: brandNameValue,
      materialType: materialTypeValue,
      objectType: objectTypeValue,
      description: feedbackValue,
      predictionResult,
    });
    await sendReport({
      problem: 'problem_barcodeless',
      collectedData: {
        barcodeless_image_id: imageId,
        barcodeless_feedback: false,
        barcodeless_brand_name: brandNameValue,
        barcodeless_material_type: materialTypeValue,
        barcodeless_object_type: objectTypeValue,
        barcodeless_description: feedbackValue,
      },
    });
    onSent();
  }

  const suggestionMark = (value?: string) => (value ? () => <RightLabelComponent /> : undefined);
  return (
    <View style={styles.column}>
      <View style={styles.intro}>
        <PackageQuestionDrawing about="name" />
        <Heading>{text(feedback.introTitle)}</Heading>
        <PS style={styles.centred}>{text(feedback.introDesc)}</PS>
      </View>
      <Form<Correction> name="updateReportName" initialValues={suggested} reinitialize onSubmit={submit}>
        {({ values, error, submitting, submit: send }) => (
          <>
            <ForgetObjectType suggestedMaterial={suggested.materialTypeValue} />
            <Field
              name="brandNameValue"
              component={InputText}
              label={text(feedback.brandName)}
              showErrorText={false}
              renderRightLabelComponent={suggestionMark(suggested.brandNameValue)}
            />
            <Field
              name="materialTypeValue"
              component={InputSelect}
              label={text(feedback.materialType)}
              placeholder={text(feedback.materialType.placeholder)}
              options={toOptions(materials)}
              disabled={!materials.length}
              renderRightLabelComponent={suggestionMark(suggested.materialTypeValue)}
            />
            <Field
              name="objectTypeValue"
              component={InputSelect}
              label={text(feedback.objectType)}
              placeholder={text(feedback.objectType.placeholder)}
              options={toOptions(typesOf(values.materialTypeValue))}
              disabled={!typesOf(values.materialTypeValue).length}
              renderRightLabelComponent={suggestionMark(suggested.objectTypeValue)}
            />
            <Field name="feedbackValue" component={InputTextMultiline} label={text(feedback.textArea)} />
            <FormError error={error} />
            <Border />
            <View style={styles.buttons}>
              <Button
                variant={BUTTON_VARIANTS.SECONDARY}
                isHalf
                size={BUTTON_SIZE_TYPES.SMALL}
                analyticsEvent={ANALYTICS_EVENTS.BARCODELESS_SCANNING_FEEDBACK_CANCEL}
                analyticsEventPayload={{ predictionResult }}
                onPress={onClosePress}
              >
                {text(cancel)}
              </Button>
              <Button isHalf size={BUTTON_SIZE_TYPES.SMALL} inProgress={submitting} onPress={send}>
                {text(save)}
              </Button>
            </View>
          </>
        )}
      </Form>
    </View>
  );
}

/** An object type belongs to its material. */
function ForgetObjectType({ suggestedMaterial }: { suggestedMaterial?: string }) {
  const { values, change } = useFormStatus<Correction>();
  const { materialTypeValue } = values;
  const forget = useEffectEvent(() => {
    if (materialTypeValue !== suggestedMaterial) change('objectTypeValue', undefined);
  });
  useEffect(() => forget(), [materialTypeValue]);
  return null;
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_S },
  intro: { alignItems: 'center', gap: sizes.SPACING_XS },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_S },
});
