import { StyleSheet, View } from 'react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { NEWS_TYPES } from '#/core/constants';
import { formatDateAs } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';
import { HtmlRenderer } from '#/ui/blocks/HtmlRenderer';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { SizeDetector } from '#/ui/layout/SizeDetector';
import { FN, H1, H4 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { NewsButtons } from '../components/NewsButtons';
import { NewsMedia } from '../components/NewsMedia';

export function NewsInnerScreen({ item }: { item: NewsItem | undefined }) {
  const text = useText();
  const writeDate = useInLanguage(formatDateAs);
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
                {writeDate(datePublish, 'DD MMMM, YYYY')}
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { flexGrow: 1, paddingBottom: sizes.SPACING_BASE },
  column: { flexGrow: 1, paddingHorizontal: sizes.SPACING_BASE },
  date: { marginBottom: sizes.SPACING_XXS },
  part: { marginBottom: sizes.SPACING_BASE },
});
