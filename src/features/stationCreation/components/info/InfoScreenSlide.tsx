import { Fragment, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StationInfoScreen } from '#/api/records/stationInfoScreen';
import { infoScreensTypes } from '#/core/constants';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { Border } from '#/ui/layout/Border';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { FN, H1, H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { APPROVED } = infoScreensTypes;

type Text = { content?: string };

export const InfoScreenTitle = ({ content, status = APPROVED }: Text & { status?: string }) =>
  content ? <H1 color={status === APPROVED ? colors.TEXT_GREEN : colors.TEXT_ERROR}>{content}</H1> : null;

export const InfoScreenSubtitle = ({ content }: Text) => (content ? <H4>{content}</H4> : null);

export const InfoScreenParagraph = ({ content }: Text) =>
  content ? <PS color={colors.TEXT_GREY_MEDIUM}>{content}</PS> : null;

export const InfoScreenImage = ({ content, textAfter }: { content: PictureSource; textAfter?: string }) =>
  content ? (
    <View style={styles.figure}>
      <Illustration source={content} aspectRatio={ASPECT_RATIO_16_9} resizeMode="contain" style={styles.picture} />
      {textAfter ? <FN color={colors.TEXT_GREY_LIGHT}>{textAfter}</FN> : null}
    </View>
  ) : null;

export const InfoScreenBorder = (props: ComponentProps<typeof Border>) => <Border style={styles.rule} {...props} />;

/** Examples of stations that the service approves, or rejects. */
export const InfoScreenSlide = ({ screenType = APPROVED, data }: { screenType?: string; data: StationInfoScreen }) => (
  <View style={styles.slide}>
    <InfoScreenTitle content={data.title} status={screenType} />
    {data.content.map(({ _id, title, description, imageList }, index) => (
      <Fragment key={_id}>
        {index > 0 && <InfoScreenBorder />}
        <InfoScreenSubtitle content={title} />
        <InfoScreenParagraph content={description} />
        {imageList.map((picture) => (
          <InfoScreenImage key={picture._id} content={picture.image} textAfter={picture.textAfter} />
        ))}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  slide: { gap: sizes.SPACING_S },
  figure: { gap: sizes.SPACING_XXS },
  picture: { width: '100%', borderRadius: sizes.RADIUS_S, backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  rule: { flex: 0, marginVertical: sizes.SPACING_XS },
});
