import { StyleSheet, View } from 'react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { navigate } from '#/core/navigation/navigationService';
import { NEWS_CENTER_INNER_DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import type { ListItemProps } from '#/ui/infiniteScroll/InfiniteScroll';
import { Border } from '#/ui/layout/Border';
import { Icon } from '#/ui/picture/Icon';
import { Image } from '#/ui/picture/Image';
import { H4, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

export function NewsListItem({ item, shouldBorderRender }: ListItemProps<NewsItem>) {
  const brands = useSelect(selectBrands);
  const { type, brandId, title, shortDescription, imageLogo } = item;

  async function open() {
    const brand = type === 'BRAND_LAUNCH' && brands.find(({ id }) => id === brandId);
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_NEWS_CENTER_NOTIFICATION, {
      item: { ...item, ...(brand && { brandName: brand.name }) },
    });
    navigate(NEWS_CENTER_INNER_DASHBOARD, { item });
  }

  return (
    <Touchable onPress={open} style={styles.row}>
      {shouldBorderRender && <Border style={styles.border} />}
      <View style={styles.logo}>
        {imageLogo?.source ? (
          <Image source={{ uri: imageLogo.source }} resizeMode="contain" style={styles.logo} />
        ) : null}
      </View>
      <View style={styles.texts}>
        {title ? <H4 numberOfLines={shortDescription ? 1 : undefined}>{title}</H4> : null}
        {shortDescription ? <PS numberOfLines={1}>{shortDescription}</PS> : null}
      </View>
      <Icon name="arrow-right" size={22} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...inRow,
    gap: sizes.SPACING_S,
    marginBottom: 1,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_S,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  border: { position: 'absolute', top: 0, left: 0, right: 0, width: 'auto' },
  logo: { width: 40, height: 40, borderRadius: sizes.RADIUS_M },
  texts: { flex: 1 },
});
