import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PartnerLogo } from '#/assets/illustrations/dashboardDrawings';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import type { PackageName } from '#/assets/illustrations/packages';
import { navigate } from '#/core/navigation/navigationService';
import { YOUTUBE_VIDEO_DETAILS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H4, H5 } from '#/ui/text/Text';
import { isSmallScreenHeightBase, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const Title = isSmallScreenHeightBase ? H5 : H4;

type SlideProps = PropsWithChildren<{ text: string; color: string; picture: ReactNode }>;

/** A slide of the recycling videos, with its button as the child. */
export const Slide = ({ text, color, picture, children }: SlideProps) => (
  <View style={[styles.slide, { backgroundColor: color }]}>
    <View style={[StyleSheet.absoluteFill, styles.shade]} />
    <View style={styles.words}>
      <Title color={colors.TEXT_WHITE}>{text}</Title>
      {children}
    </View>
    <View style={styles.pictures}>
      <PartnerLogo size={scale(40)} />
      {picture}
    </View>
  </View>
);

type Props = {
  text: string;
  image: { name: PackageName; color: string };
  videoId: string;
  setPlayVideoId: (id: string) => void;
  goNextSlide: () => void;
};

/** The slide of one video. */
export function ImageBackgroundInfo({ text: title, image, videoId, setPlayVideoId, goNextSlide }: Props) {
  const text = useText();

  function play() {
    navigate(YOUTUBE_VIDEO_DETAILS, { videoId, title: title.replaceAll('\n', ' ') });
    setPlayVideoId(videoId);
    goNextSlide();
  }

  return (
    <Slide text={title} color={image.color} picture={<PackageDrawing name={image.name} height={scale(88)} />}>
      <Button
        variant={BUTTON_VARIANTS.TERTIARY}
        size={BUTTON_SIZE_TYPES.SMALL}
        iconLeft="play-filled"
        analyticsEvent={ANALYTICS_EVENTS.PROFILE_CLICK_PLAY_FTI}
        analyticsEventPayload={{ id: videoId }}
        onPress={play}
      >
        {text(messages.app.dashboard.cardComponent.videoButton)}
      </Button>
    </Slide>
  );
}

const styles = StyleSheet.create({
  slide: {
    flexGrow: 1,
    flexDirection: 'row',
    alignSelf: 'center',
    gap: sizes.SPACING_XS,
    width: scale(327),
    minHeight: scale(174),
    padding: sizes.SPACING_BASE,
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_M,
  },
  shade: { backgroundColor: 'black', opacity: 0.4 },
  words: { flex: 1, alignItems: 'flex-start', justifyContent: 'flex-end', gap: scale(16) },
  pictures: { alignItems: 'flex-end', justifyContent: 'space-between' },
});
