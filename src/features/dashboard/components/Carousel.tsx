import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { PartnerLogo } from '#/assets/illustrations/dashboardDrawings';
import { Earth } from '#/assets/illustrations/Earth';
import { settings } from '#/core/config/settings';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { createSwiperPagination } from '#/ui/SwiperPagination';
import { FN, H3, PS } from '#/ui/text/Text';
import { scale, windowWidth } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { useStableCallback } from '#/ui/useStableCallback';
import { ImageBackgroundInfo, Slide } from './ImageBackgroundInfo';

const texts = messages.app.profile.ftiSection;
const { recyclingVideoIds: ids } = settings;

const VIDEOS = [
  { title: texts.plastic, videoId: ids.PLASTIC, image: { name: 'bottle', color: colors.MAIN_PURPLE_200 } },
  { title: texts.paper, videoId: ids.PAPER, image: { name: 'carton', color: colors.MAIN_BROWN_200 } },
  { title: texts.metal, videoId: ids.METAL, image: { name: 'can', color: colors.MAIN_BLUE_200 } },
  { title: texts.glass, videoId: ids.GLASS, image: { name: 'jar', color: colors.MAIN_GREEN_200 } },
] as const;
const SLIDE_COUNT = VIDEOS.length + 1;
const SLIDE_TIME = 3000;

const pagination = createSwiperPagination({
  dotActiveColor: colors.BRAND_GREEN_MEDIUM,
  styleContainer: { top: 0, marginTop: sizes.SPACING_S, backgroundColor: 'transparent' },
});

/** Videos on what becomes of recycled packages. The slides turn by themselves until one has been played. */
export function Carousel({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const isFocused = useIsFocused();
  const swiper = useRef<SnapScrollHandle>(null);
  const [slide, setSlide] = useState(0);
  const [playVideoId, setPlayVideoId] = useState<string>();

  const isLooping = playVideoId === undefined;
  const goNextSlide = useStableCallback(
    () => void swiper.current?.showPage(isLooping ? (slide + 1) % SLIDE_COUNT : Math.min(slide + 1, SLIDE_COUNT - 1)),
  );
  if (!isVisible) return null;

  function readMore() {
    void IntercomService.openFTIArticle();
    goNextSlide();
  }

  return (
    <View style={styles.block}>
      {isLooping && isFocused && <Clock key={slide} onTime={goNextSlide} />}
      <View style={styles.logos}>
        <PartnerLogo size={scale(40)} />
        <View style={styles.line} />
        <Logo width={scale(50)} height={scale(40)} />
      </View>
      <H3 style={styles.words}>{text(texts.title)}</H3>
      <PS style={[styles.words, styles.description]}>{text(texts.description)}</PS>
      <FN style={styles.words}>{text(texts.footnote)}</FN>
      <View style={styles.slides}>
        <SnapScroll
          ref={swiper}
          pageWidth={windowWidth}
          accessibilityLabel={text(texts.title)}
          onMove={(position) => setSlide(Math.round(position))}
        >
          {VIDEOS.map(({ title, ...video }) => (
            <ImageBackgroundInfo
              key={video.image.name}
              {...video}
              text={text(title)}
              setPlayVideoId={setPlayVideoId}
              goNextSlide={goNextSlide}
            />
          ))}
          <Slide text={text(texts.together)} color={colors.MAIN_GREEN_300} picture={<Earth size={scale(80)} />}>
            <Button variant={BUTTON_VARIANTS.TERTIARY} size={BUTTON_SIZE_TYPES.SMALL} onPress={readMore}>
              {text(messages.app.dashboard.cardComponent.ftiMessage.button)}
            </Button>
          </Slide>
        </SnapScroll>
      </View>
      {pagination(slide, SLIDE_COUNT)}
    </View>
  );
}

/** Gives a slide its time, however it came into view. */
function Clock({ onTime }: { onTime: () => void }) {
  useAfter(true, SLIDE_TIME, onTime);
  return null;
}

const styles = StyleSheet.create({
  block: { paddingTop: scale(32), paddingBottom: scale(24), backgroundColor: colors.BACKGROUND_GREEN_DARK },
  logos: { ...inRow, justifyContent: 'center', gap: 20, marginBottom: scale(24) },
  line: { width: 1, height: 28, backgroundColor: colors.BRAND_WHITE },
  words: { marginHorizontal: sizes.SPACING_BASE, textAlign: 'center', color: colors.TEXT_WHITE },
  description: { marginVertical: scale(8) },
  slides: { marginTop: scale(24) },
});
