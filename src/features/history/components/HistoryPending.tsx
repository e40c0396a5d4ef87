import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { selectISNoMoreItems } from '#/core/infiniteScroll/infiniteScrollSelectors';
import messages, { useText } from '#/i18n/messages';
import { H3 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useHistoryEntries } from '../useHistoryEntries';
import { HistoryList } from './HistoryList';

export const STORE_KEY = 'historyPending';

const { PENDING, tabs } = messages.app.history;

/** The entries of a year that wait for a review. */
export function HistoryPending({ year }: { year?: string }) {
  const text = useText();
  const entries = useHistoryEntries(STORE_KEY);
  const hasEnded = useSelector(selectISNoMoreItems(STORE_KEY));
  if (!year) return null;
  return (
    <>
      {(entries.length > 0 || !hasEnded) && <H3 style={styles.title}>{text(tabs.pending.title)}</H3>}
      <HistoryList
        feedKey={STORE_KEY}
        year={year}
        data={entries}
        noContentTitle={text(PENDING.noContent.title)}
        noContentText={text(PENDING.noContent.text)}
      />
    </>
  );
}

const styles = StyleSheet.create({ title: { paddingHorizontal: sizes.SPACING_BASE, paddingTop: sizes.SPACING_BASE } });
