import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectPredictionImageId, selectPredictionResult } from '../../scannerSelectors';
import { ScannerActions2 } from '../../scannerSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { Loader } from '#/ui/Loader';
import { H5 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import { selectIsInProgress } from '#/features/problemReport/problemReportSelectors';
import { FeedbackBanner } from './FeedbackBanner';
import { useSendReport } from '#/features/problemReport/useSendReport';

type Props = {
  /** Where the user is asked. */
  origin: 'success' | 'error';
  /** Closes the sheet around. */
  onClose: () => void;
};

/** Asks whether the classifier has named a photo right. Who says no is asked what it was. */
export function RateBanner({ origin, onClose }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const sendReport = useSendReport();
  const imageId = useSelect(selectPredictionImageId);
  const predictionResult = useSelect(selectPredictionResult);
  const isSending = useSelect(selectIsInProgress);
  const [isLiked, setIsLiked] = useState(false);
  if (!imageId) return null;

  const track = (rate: 'like' | 'dislike') =>
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_FEEDBACK, { origin, rate, predictionResult });

  function like() {
    track('like');
    const collectedData = { barcodeless_image_id: imageId, barcodeless_feedback: true };
    sendReport({ problem: 'problem_barcodeless', collectedData }).then(
      () => setIsLiked(true),
      () => undefined, // the buttons are back
    );
  }

  function dislike() {
    track('dislike');
    onClose();
    dispatch(ScannerActions2.setIsFeedbackModalVisible(true));
  }

  const { banner } = messages.app.scanner.barcodeless.feedback;
  return (
    <FeedbackBanner isAnswered={isLiked} question={<H5 color={colors.TEXT_WHITE}>{text(banner.title)}</H5>}>
      {isSending ? (
        <Loader />
      ) : (
        <>
          <CircleIconButton
            iconName="like"
            accessibilityLabel={text(messages.app.commons.navigation.yes)}
            onPress={like}
          />
          <CircleIconButton
            iconName="dislike"
            accessibilityLabel={text(messages.app.commons.navigation.no)}
            onPress={dislike}
          />
        </>
      )}
    </FeedbackBanner>
  );
}
