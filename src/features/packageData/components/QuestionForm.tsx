import { StyleSheet, View } from 'react-native';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_NEW_PACKAGE_PHOTO } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { H3, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { trimAnswers, validateAnswers } from '../answerRules';
import { selectPackageData } from '../crowdsourcedPackagesSelectors';
import { MISSING_DATA, type PackageAnswers } from '../missingData';
import { NewPackageActions } from '../newPackageSlice';
import { useGoToNextQuestion } from '../useGoToNextQuestion';
import { QUESTIONS } from './questions';

const { cancel, save } = messages.app.commons.navigation;

/** One question about the package. Its answer is sent at once. */
export function QuestionForm({ id, onCancel }: { id: string; onCancel: () => void }) {
  const text = useText();
  const packageData = useSelect(selectPackageData);
  const { run: send } = useRequest(NewPackageActions.createNewPackage);
  const goOn = useGoToNextQuestion();
  const question = QUESTIONS[id];
  if (!question) return null;

  const { texts, Fields, initialValues, saveEvent } = question;
  async function submit(values: PackageAnswers) {
    const { code } = packageData;
    const fields = trimAnswers(values);
    void AnalyticsService.sendEvent(saveEvent);
    await send({ ...packageData, fields });
    if (goOn(code, fields) === MISSING_DATA.IMAGE)
      navigateAnotherStackWithParams(SCANNER, SCANNER_NEW_PACKAGE_PHOTO, { code });
  }

  return (
    <Form<PackageAnswers>
      name={`packageQuestion_${id}`}
      initialValues={initialValues}
      validate={validateAnswers}
      onSubmit={submit}
    >
      {({ error, submitting, submit: saveAnswer }) => (
        <View style={styles.column}>
          <View style={styles.texts}>
            <H3>{text(texts.title)}</H3>
            <PS color={colors.TEXT_GREY_LIGHT}>{text(texts.desc)}</PS>
          </View>
          <Fields onSubmitEditing={saveAnswer} />
          <FormError error={error} />
          <View style={styles.buttons}>
            <Button
              variant={BUTTON_VARIANTS.SECONDARY}
              isHalf
              disabled={submitting}
              analyticsEvent={ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_CANCEL}
              onPress={onCancel}
            >
              {text(cancel)}
            </Button>
            <Button isHalf inProgress={submitting} onPress={saveAnswer}>
              {text(save)}
            </Button>
          </View>
        </View>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_BASE },
  texts: { gap: sizes.SPACING_XXS },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_S },
});
