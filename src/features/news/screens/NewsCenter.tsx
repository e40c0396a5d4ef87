import { StyleSheet, View } from 'react-native';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { useFeed } from '#/features/feeds/useFeed';
import messages, { useText } from '#/i18n/messages';
import { InfiniteScroll } from '#/ui/infiniteScroll/InfiniteScroll';
import { verticalScale } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { NewsDateSeparator } from '../components/NewsDateSeparator';
import { NewsListItem } from '../components/NewsListItem';
import { PushNotificationsBlock } from '../components/PushNotificationsBlock';
import { selectNews } from '../newsSelectors';

const { loaderText, noContentTitle, noContentText } = messages.app.newsCenter;

export function NewsCenter() {
  const text = useText();
  const news = useSelect(selectNews);
  const feed = useFeed('news');
  useOnMount(useRequestBrands());

  return (
    <View style={styles.screen}>
      <InfiniteScroll
        {...feed}
        data={news}
        dateField="datePublish"
        ComponentListItem={NewsListItem}
        ComponentDateSeparator={NewsDateSeparator}
        ListHeaderComponent={PushNotificationsBlock}
        loaderText={text(loaderText)}
        noContentTitle={text(noContentTitle)}
        noContentText={text(noContentText)}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  list: { paddingBottom: verticalScale(16) },
});
