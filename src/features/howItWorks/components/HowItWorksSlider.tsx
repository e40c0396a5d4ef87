import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectIsShowCash } from '#/core/appInfo/accessLevels';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { useText } from '#/i18n/messages';
import { focus } from '#/platform/focus';
import { SnapScroll } from '#/platform/snapScroll';
import { useWindowSize } from '#/platform/windowSize';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, getEventName } from '#/services/analytics/events';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { StepFooter } from '#/ui/layout/WizardStep';
import { createSwiperPagination } from '#/ui/SwiperPagination';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { getSlidesForRender, isLowWindow } from '../slides';
import { SlideDrawing } from './SlideDrawing';

// Below the slides, not over them: a long text would run under the dots.
const dots = createSwiperPagination({ styleContainer: { top: 0 } });

/** Explains the service in a few slides. */
export function HowItWorksSlider({ mode }: { mode?: 'howItWorks' }) {
  const text = useText();
  const { width } = useWindowSize();
  const slides = getSlidesForRender(useSelect(selectCountryCode), useSelect(selectIsShowCash));
  const [index, setIndex] = useState(0);
  const allSlidesSeen = useRef(false);

  function onSlideIndexChange(shown: number) {
    setIndex(shown);
    if (allSlidesSeen.current || shown !== slides.length - 1) return;
    allSlidesSeen.current = true;
    const name = { mode: mode ? 'HowItWorks' : 'Onboarding' };
    void AnalyticsService.sendEvent(getEventName(ANALYTICS_EVENTS.OBOARDING_ALL_FINISHED, name));
  }

  return (
    <View style={styles.fill}>
      <SnapScroll pageWidth={width} onMove={(position) => onSlideIndexChange(Math.round(position))}>
        {slides.map(({ key, texts, scene }, page) => (
          <View key={key} {...focus.inert(page !== index)} style={styles.fill}>
            <OnboardingScreen
              title={text(texts.title)}
              description={text(texts.description)}
              image={<SlideDrawing scene={scene} />}
            />
          </View>
        ))}
      </SnapScroll>
      <StepFooter>{dots(index, slides.length)}</StepFooter>
    </View>
  );
}

type Props = { title: string; description: string; image: ReactElement };

/** One slide. */
export const OnboardingScreen = ({ title, description, image }: Props) => (
  <WithHeaderAndDescription
    image={image}
    header={title}
    description={description}
    styleScrollViewContent={styles.page}
  />
);

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  page: { paddingTop: isLowWindow ? sizes.SPACING_BASE : windowHeight / 8, paddingBottom: sizes.SPACING_XS },
});
