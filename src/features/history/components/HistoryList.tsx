import { useEffect, useEffectEvent, useRef, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { transactionTypes } from '#/core/constants';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { useFeed } from '#/features/feeds/useFeed';
import messages, { useText } from '#/i18n/messages';
import { InfiniteScroll, type SectionTitle } from '#/ui/infiniteScroll/InfiniteScroll';
import { sizes } from '#/ui/theme/theme';
import { useHistoryEntries, type HistoryKey } from '../useHistoryEntries';
import { HistoryDateSeparator } from './HistoryDateSeparator';
import { HistoryListItem } from './HistoryListItem';

export type HistoryRow = HistoryEntry | SectionTitle;

export type HistoryListProps = Pick<
  ComponentProps<typeof InfiniteScroll>,
  'ListHeaderComponent' | 'noContentTitle' | 'noContentText' | 'refreshFunc'
> & {
  feedKey: HistoryKey;
  year: string;
  data: HistoryRow[];
  /** The screen has asked for this year already. */
  isRequested?: boolean;
};

/** Entries may share an id. */
function keyOf(row: HistoryRow) {
  if (!('type' in row)) return `${row.id}_${row.title}_root`;
  const { id, type, scan_id, scan, user_streak_id, achievement_id } = row;
  const details = type === transactionTypes.SCANS ? [scan_id, scan?.code] : [type, user_streak_id, achievement_id];
  return [id, ...details, 'root'].join('_');
}

/** One year of a history feed. */
export function HistoryList({ feedKey, year, isRequested, ...props }: HistoryListProps) {
  const text = useText();
  const dispatch = useDispatch();
  const feed = useFeed(feedKey, { year });
  const isFilled = useHistoryEntries(feedKey).length > 0;
  // What another screen has left in the feed may be of any year.
  const shownYear = useRef(isFilled && !isRequested ? undefined : year);

  const showYear = useEffectEvent(() => {
    if (shownYear.current === year) return;
    shownYear.current = year;
    dispatch(ISActions.cleanIs(feedKey));
  });
  useEffect(() => showYear(), [year]);

  return (
    <InfiniteScroll<HistoryEntry, never>
      {...feed}
      {...props}
      // Where only another feed's entries show, the first page has not come.
      loadMoreFunc={isFilled ? feed.loadMoreFunc : undefined}
      keyExtractor={keyOf}
      ComponentListItem={HistoryListItem}
      ComponentDateSeparator={HistoryDateSeparator}
      loaderText={text(messages.app.history.loaderText)}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: sizes.SPACING_L },
});
