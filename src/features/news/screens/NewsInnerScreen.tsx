import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { linkTypes, NEWS_TYPES } from '#/core/constants';
import { formatDateAs } from '#/core/dates/formatDate';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { openEmailClient } from '#/core/links/openEmailClient';
import { share } from '#/core/links/share';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE, SURVEY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectName } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { openLinkByType } from '#/services/links/openLinkByType';
import { webAddress } from '#/services/links/webAddress';
import { HtmlRenderer } from '#/ui/blocks/HtmlRenderer';
import { Button } from '#/ui/button/Button';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { SizeDetector } from '#/ui/layout/SizeDetector';
import { Image } from '#/ui/picture/Image';
import { FN, H1, H4 } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { VideoPlayer } from '../components/VideoPlayer';
import { YoutubeVideoPlayer } from '../components/YoutubeVideoPlayer';
import { pickCompanyMail } from '../pickCompanyMail';

const { general, product } = messages.app.newsCenter.inner;

export function NewsInnerScreen({ item }: { item: NewsItem | undefined }) {
  const text = useText();
  const formatDate = useInLanguage(formatDateAs);
  if (!item) return <EmptyState title={text(messages.app.newsCenter.noContentTitle)} style={styles.screen} />;

  const { id, type, datePublish, title, shortDescription, description } = item;
  return (
    // A link may bring another item to the open screen.
    <SizeDetector key={id} style={styles.screen}>
      {({ height }) => (
        <ScrollContainer tabIndex={0} contentContainerStyle={styles.content}>
          <NewsMedia item={item} screenHeight={height} />
          <View style={styles.column}>
            {datePublish ? (
              <FN color={colors.TEXT_GREY_LIGHT} style={styles.date}>
                {formatDate(datePublish, 'DD MMMM, YYYY')}
              </FN>
            ) : null}
            {title ? <H1 style={styles.part}>{title}</H1> : null}
            {shortDescription && type !== NEWS_TYPES.PRODUCT ? <H4 style={styles.part}>{shortDescription}</H4> : null}
            {description ? <HtmlRenderer payload={description} style={styles.part} /> : null}
            <NewsButtons item={item} />
          </View>
        </ScrollContainer>
      )}
    </SizeDetector>
  );
}

const VIDEO_SHARE_OF_SCREEN = 0.33;

/** The picture and the video at the top of a news item. */
function NewsMedia({ item, screenHeight }: { item: NewsItem; screenHeight: number }) {
  const { type, imageBackground, showInnerLogo } = item;
  const video = type === NEWS_TYPES.VIDEO ? item.video : undefined;
  return (
    <View
      style={[
        styles.block,
        showInnerLogo && styles.spacious,
        video && { minHeight: screenHeight * VIDEO_SHARE_OF_SCREEN },
      ]}
    >
      {imageBackground?.source ? (
        <Image source={{ uri: imageBackground.source }} resizeMode="contain" style={styles.picture} />
      ) : null}
      {video && (
        <View style={styles.video}>
          {video.type === 'youtube' ? <YoutubeVideoPlayer videoId={video.video_id} /> : <VideoPlayer uri={video.url} />}
        </View>
      )}
    </View>
  );
}

const WEB_ADDRESS = /^https?:\/\//;

/** What the reader can do about a news item. */
function NewsButtons({ item }: { item: NewsItem }) {
  const text = useText();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const name = useSelect(selectName);
  const { type, title, shortDescription, deepLink, showShareButton, companyId, webButton } = item;
  const { email, name: companyName = '', alreadyConnected = false } = companyId?.data ?? {};
  const isProduct = type === NEWS_TYPES.PRODUCT;

  // Alone in its stack, so that the store is not loaded below it.
  const openSurvey = () => navigate(BALANCE, { screen: SURVEY_SCREEN, params: { item } });

  function shareNews() {
    const message = [title, shortDescription, deepLink].filter(Boolean).join(' ');
    return share({ title: message, message });
  }

  function writeToCompany() {
    const { subject, body } = pickCompanyMail(alreadyConnected);
    return openEmailClient({ email, subject: text(subject, { name }), body: text(body, { name }) });
  }

  function followLink() {
    const { type: kind, link } = webButton;
    if (!link || !kind || (kind === linkTypes.web && !WEB_ADDRESS.test(webAddress(link)))) return;
    return openLinkByType(kind, link, navigation);
  }

  return (
    <View style={styles.buttons}>
      {type === NEWS_TYPES.SURVEY && <Button onPress={openSurvey}>{text(general.buttons.survey.text)}</Button>}
      {!isProduct && showShareButton ? <Button onPress={shareNews}>{text(general.shareNews.buttonText)}</Button> : null}
      {isProduct && email ? (
        <Button onPress={writeToCompany}>
          {text((alreadyConnected ? product.givePraise : product.notify).buttonText, { companyName })}
        </Button>
      ) : null}
      {webButton?.show ? <Button onPress={followLink}>{webButton.label}</Button> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { flexGrow: 1, paddingBottom: sizes.SPACING_BASE },
  column: { flexGrow: 1, paddingHorizontal: sizes.SPACING_BASE },
  date: { marginBottom: sizes.SPACING_XXS },
  part: { marginBottom: sizes.SPACING_BASE },
  block: { width: '100%', ...centred, marginBottom: sizes.SPACING_BASE },
  spacious: { marginBottom: sizes.SPACING_M },
  picture: { width: '100%', aspectRatio: ASPECT_RATIO_16_9 },
  video: { overflow: 'hidden', marginBottom: 32 },
  buttons: { marginTop: 'auto', gap: sizes.SPACING_XS },
});
