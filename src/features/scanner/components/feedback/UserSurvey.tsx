import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackageQuestionDrawing } from '#/assets/illustrations/PackageQuestionDrawing';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import type { ProductScan } from '#/features/productCard/ProductScan';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Loader } from '#/ui/Loader';
import { H5, H6 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { selectIsInProgress } from '#/features/problemReport/problemReportSelectors';
import { FeedbackBanner } from './FeedbackBanner';
import { RateBanner } from './RateBanner';
import { useSendReport } from '#/features/problemReport/useSendReport';

const PHOTO = 'ml_recognition';

const ANSWERS = [
  { label: messages.app.commons.navigation.yes, feedback: true, value: 'YES' },
  { label: messages.app.commons.navigation.no, feedback: false, value: 'NO' },
];

type Props = { scanData: ProductScan; isSurveyVisible: boolean; onClose: () => void };

/** Above the card of a scanned package: the survey when it is due, else the question how good a photo's scan was. */
export function UserSurvey({ scanData, isSurveyVisible, onClose }: Props) {
  if (isSurveyVisible) return <Survey scanData={scanData} />;
  return scanData.code_type === PHOTO && <RateBanner origin="success" onClose={onClose} />;
}

function Survey({ scanData }: Pick<Props, 'scanData'>) {
  const text = useText();
  const sendReport = useSendReport();
  const countryCode = useSelect(selectCountryCode);
  const isSending = useSelect(selectIsInProgress);
  const [isAnswered, setIsAnswered] = useState(false);

  const { code, id, name, material, brandName, gpcCategory, code_type } = scanData;
  const facts = { countryCode, name, material, brandName, gpcCategory };

  useOnMount(() => AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_SURVEY_SHOWN, facts));

  function answer({ feedback, value }: (typeof ANSWERS)[number]) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_SURVEY, { ...facts, feedback, feedbackValue: value });
    const collectedData = {
      survey_question_id: 'google_okr_recycle',
      survey_code: code,
      survey_package_id: id,
      survey_country_code: countryCode,
      survey_origin: code_type === PHOTO ? 'barcodeless' : 'barcode',
      survey_feedback: feedback,
      survey_value: value,
    };
    sendReport({ problem: 'problem_package_survey', collectedData }).then(
      () => setIsAnswered(true),
      () => undefined, // the buttons are back
    );
  }

  const { subtitle, question } = messages.app.scanner.googleSurvey;
  return (
    <FeedbackBanner
      isAnswered={isAnswered}
      question={
        <>
          <H6 style={styles.subtitle}>{text(subtitle)}</H6>
          <H5 color={colors.TEXT_WHITE}>{text(question)}</H5>
        </>
      }
    >
      <PackageQuestionDrawing about="name" />
      <View style={styles.answers}>
        {isSending ? (
          <Loader style={styles.loader} />
        ) : (
          ANSWERS.map((option) => (
            <Button
              key={option.value}
              variant={BUTTON_VARIANTS.SECONDARY}
              size={BUTTON_SIZE_TYPES.SMALL}
              styleWrapper={styles.answer}
              styleText={styles.label}
              onPress={() => answer(option)}
            >
              {text(option.label)}
            </Button>
          ))
        )}
      </View>
    </FeedbackBanner>
  );
}

const styles = StyleSheet.create({
  subtitle: { textTransform: 'uppercase', color: colors.TEXT_WHITE, opacity: 0.7 },
  answers: { width: '100%', minHeight: 42, flexDirection: 'row', gap: sizes.SPACING_S },
  answer: { flex: 1, backgroundColor: 'transparent', borderColor: colors.TEXT_WHITE },
  label: { color: colors.TEXT_WHITE },
  loader: { flex: 1 },
});
