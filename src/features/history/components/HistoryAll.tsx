import type { HistoryEntry } from '#/api/records/historyEntry';
import messages, { useText } from '#/i18n/messages';
import type { SectionTitle } from '#/ui/infiniteScroll/InfiniteScroll';
import { useHistoryEntries } from '../useHistoryEntries';
import { HistoryList, type HistoryListProps, type HistoryRow } from './HistoryList';

export const STORE_KEY = 'history';

const PENDING: SectionTitle = { id: 1, title: 'Pending' };
const COMPLETED: SectionTitle = { id: 2, title: 'Completed' };

const section = (title: SectionTitle, entries: HistoryEntry[]): HistoryRow[] =>
  entries.length ? [title, ...entries] : [];

type Props = Pick<HistoryListProps, 'year' | 'isRequested' | 'ListHeaderComponent' | 'refreshFunc'> & {
  /** Stands above the confirmed entries. */
  pendingHistoryData?: HistoryEntry[];
};

/** The confirmed entries of a year. */
export function HistoryAll({ pendingHistoryData: pending, ...props }: Props) {
  const text = useText();
  const confirmed = useHistoryEntries(STORE_KEY);
  const { noContent } = messages.app.history;
  return (
    <HistoryList
      {...props}
      feedKey={STORE_KEY}
      data={pending?.length ? [...section(PENDING, pending), ...section(COMPLETED, confirmed)] : confirmed}
      noContentTitle={text(noContent.title)}
      noContentText={text(noContent.text)}
    />
  );
}
