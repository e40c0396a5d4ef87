import { FlashList } from '@shopify/flash-list';
import type { ComponentType, ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useOnMount } from '#/core/components/useOnMount';
import type { DateInput } from '#/core/dates/dayjs';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import type { ISItem } from '#/core/infiniteScroll/infiniteScrollSlice';
import type { Phase } from '#/core/store/phases';
import messages, { useText } from '#/i18n/messages';
import { RefreshControl } from '#/platform/refreshControl';
import { drawnAtOnce } from '../layout/drawnAtOnce';
import { EmptyState } from '../layout/EmptyState';
import { ScrollContainer } from '../layout/ScrollContainer';
import { DefaultDateSeparator } from '../listItems/DefaultDateSeparator';
import { ListPlaceholder } from '../ListPlaceholder';
import { Loader } from '../Loader';
import { H3 } from '../text/Text';
import { colors, sizes } from '../theme/theme';

const SECTIONS = {
  Completed: messages.app.history.tabs.completed.title,
  Pending: messages.app.history.tabs.pending.title,
};

/** Stands among a list's entries, and has no date. */
export type SectionTitle = { id: number; title: keyof typeof SECTIONS };

export type ListItemProps<Item> = { item: Item; index: number; shouldBorderRender: boolean };

type Props<Item, Params> = {
  data?: readonly (Item | SectionTitle)[];
  dateField?: string;
  noDateSeparator?: boolean;
  ComponentListItem?: ComponentType<ListItemProps<Item>>;
  ComponentDateSeparator?: ComponentType<{ date?: DateInput }>;
  keyExtractor?: (item: Item | SectionTitle) => string;
  initialLoadFunc: (params?: Params) => unknown;
  loadMoreFunc?: (params?: Params) => unknown;
  refreshFunc?: (params?: Params) => unknown;
  paramsInitialLoadFunc?: Params;
  paramsLoadMoreFunc?: Params;
  paramsRefreshFunc?: Params;
  /** Of the first load. */
  phase: Phase;
  processingLoadingMore?: boolean;
  loadingMoreFailed?: boolean;
  processingRefreshing?: boolean;
  noMoreItems?: boolean;
  loaderText?: string;
  noContentTitle?: string;
  noContentText?: string;
  ListHeaderComponent?: ComponentProps<typeof FlashList>['ListHeaderComponent'];
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** A page that arrives is drawn this far ahead in one frame. Phones do so anyway; a browser would go twice as far. */
const DRAW_DISTANCE = 250;

const byId = ({ id }: ISItem) => String(id);

/** A list that the server delivers page by page, with its entries under their days. */
export function InfiniteScroll<Item extends ISItem, Params>({
  data = [],
  dateField = 'date',
  noDateSeparator = false,
  ComponentListItem,
  ComponentDateSeparator = DefaultDateSeparator,
  keyExtractor = byId,
  phase,
  processingLoadingMore = false,
  loadingMoreFailed = false,
  processingRefreshing = false,
  noMoreItems = false,
  ...props
}: Props<Item, Params>) {
  const text = useText();
  const load = () => props.initialLoadFunc(props.paramsInitialLoadFunc);
  // What was empty may have been filled since. The first load is the caller's.
  useOnMount(() => phase === 'ready' && !data.length && load());

  const refreshControl = (
    <RefreshControl
      color={colors.TEXT_GREEN}
      refreshing={processingRefreshing}
      onRefresh={() => (phase === 'ready' ? props.refreshFunc?.(props.paramsRefreshFunc) : load())}
    />
  );

  if (!data.length) {
    return (
      <ScrollContainer tabIndex={0} refreshControl={refreshControl}>
        <ListPlaceholder phase={phase} loaderText={props.loaderText} onRetry={load}>
          <EmptyState
            title={props.noContentTitle || text(messages.app.history.noContent.title)}
            text={props.noContentText}
          />
        </ListPlaceholder>
      </ScrollContainer>
    );
  }

  const dateOf = (entry?: ISItem): DateInput => entry?.[dateField];
  const isSectionTitle = (entry: Item | SectionTitle): entry is SectionTitle =>
    !dateOf(entry) && Object.hasOwn(SECTIONS, entry.title);

  function beginsDay(index: number) {
    const [before, date] = [dateOf(data[index - 1]), dateOf(data[index])];
    return !noDateSeparator && (!before || !date || formatDateYYYYMMDD(before) !== formatDateYYYYMMDD(date));
  }

  function renderItem({ item, index }: { item: Item | SectionTitle; index: number }) {
    if (isSectionTitle(item)) return <H3 style={styles.section}>{text(SECTIONS[item.title])}</H3>;
    const isFirstOfDay = beginsDay(index);
    return (
      <>
        {isFirstOfDay && <ComponentDateSeparator date={dateOf(item)} />}
        {ComponentListItem && <ComponentListItem item={item} index={index} shouldBorderRender={!isFirstOfDay} />}
      </>
    );
  }

  // The page after a list that is being replaced would follow the wrong entries.
  const canLoadMore = !processingLoadingMore && !processingRefreshing && !noMoreItems;
  const loadMore = () => canLoadMore && props.loadMoreFunc?.(props.paramsLoadMoreFunc);

  function footer() {
    if (processingLoadingMore) {
      return <Loader aria-label={props.loaderText} color={colors.TEXT_GREEN} style={styles.footer} />;
    }
    return loadingMoreFailed ? <ListPlaceholder isSmall phase="failed" onRetry={loadMore} /> : null;
  }

  return (
    <FlashList<Item | SectionTitle>
      {...drawnAtOnce}
      tabIndex={0}
      data={data}
      keyExtractor={keyExtractor}
      getItemType={({ type }: ISItem) => type}
      renderItem={renderItem}
      drawDistance={DRAW_DISTANCE}
      onEndReachedThreshold={0.3}
      onEndReached={loadMore}
      refreshControl={refreshControl}
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={props.contentContainerStyle}
      ListHeaderComponent={props.ListHeaderComponent}
      ListFooterComponent={footer()}
    />
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: sizes.SPACING_BASE, paddingTop: sizes.SPACING_M },
  footer: { padding: sizes.SPACING_BASE },
});
