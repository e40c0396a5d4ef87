import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type PointerEvent } from 'react-native';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, getEventName } from '#/services/analytics/events';
import { SwiperPagination } from '#/ui/SwiperPagination';
import { getSlidesForRender } from '../slides';
import { OnboardingScreen } from './OnboardingScreen';
import { SlideDrawing } from './SlideDrawing';

const SHORTEST_DRAG = 40;

/** Explains the service in a few slides. */
export function HowItWorksSlider({ mode }: { mode?: 'howItWorks' }) {
  const text = useText();
  const { width } = useWindowDimensions();
  const slides = getSlidesForRender(useSelect(selectCountryCode));
  const [index, setIndex] = useState(0);
  const pager = useRef<ScrollView>(null);
  const dragStart = useRef(0);
  const allSlidesSeen = useRef(false);

  function onSlideIndexChange(shown: number) {
    setIndex(shown);
    if (allSlidesSeen.current || shown !== slides.length - 1) return;
    allSlidesSeen.current = true;
    const name = { mode: mode ? 'HowItWorks' : 'Onboarding' };
    void AnalyticsService.sendEvent(getEventName(ANALYTICS_EVENTS.OBOARDING_ALL_FINISHED, name));
  }

  /** A mouse drags no scroll view by itself. */
  function endDrag({ nativeEvent: { pointerType, pageX } }: PointerEvent) {
    const distance = dragStart.current - pageX;
    if (pointerType !== 'mouse' || Math.abs(distance) < SHORTEST_DRAG) return;
    pager.current?.scrollTo({ x: (index + Math.sign(distance)) * width });
  }

  return (
    <View
      style={styles.fill}
      onPointerDown={({ nativeEvent }) => (dragStart.current = nativeEvent.pageX)}
      onPointerUp={endDrag}
    >
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onSlideIndexChange(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.fill}
      >
        {slides.map(({ key, texts, scene }, page) => (
          <View key={key} aria-hidden={page !== index} style={[styles.slide, { width }]}>
            <OnboardingScreen
              title={text(texts.title)}
              description={text(texts.description)}
              image={<SlideDrawing scene={scene} />}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>{SwiperPagination(index, slides.length)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  slide: { flexGrow: 1, userSelect: 'none' },
  dots: { height: 0 },
});
