import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import type { DateInput } from '#/core/dates/dayjs';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import { Border } from '#/ui/layout/Border';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { getProfileDetails } from '../bagMembers';
import { checkShouldDateBeRendered } from '../checkShouldDateBeRendered';
import { useBagBrandImpressions } from '../useBagBrandImpressions';
import { PendingRewardBagCard } from './PendingRewardBagCard';
import { RecyclingBagDateSeparator } from './RecyclingBagDateSeparator';
import { RecyclingBagItem } from './RecyclingBagItem';

type Props = Pick<FlashListProps<ScanRecord>, 'refreshControl'> & {
  /** In the order to show. */
  data: ScanRecord[];
  /** The field with a package's date. */
  dateField?: string;
  /** Tells who put each package in. */
  selectedRecyclingBag: SelectedRecyclingBag;
  listHeaderComponent?: FlashListProps<ScanRecord>['ListHeaderComponent'];
  /** Puts a hairline between the packages. */
  isRecyclingBag?: boolean;
  removeEnabled?: boolean;
  removeInProgress?: boolean;
  /** Whether a package has left the bag, and its row is to follow. */
  isGone?: (item: ScanRecord) => boolean;
  onRemovePress?: (item: ScanRecord, index: number, list: ScanRecord[]) => void;
};

/** A bag's packages by day. */
export function RecyclingBagList({
  data,
  dateField = 'date',
  selectedRecyclingBag,
  listHeaderComponent,
  isRecyclingBag = false,
  removeEnabled,
  removeInProgress,
  isGone,
  onRemovePress,
  refreshControl,
}: Props) {
  const fetched = useFetchedBag();
  const reportImpressions = useBagBrandImpressions();
  const dateAt = (index: number) => (data[index] as Record<string, unknown> | undefined)?.[dateField] as DateInput;
  return (
    <FlashList
      {...drawnAtOnce}
      refreshControl={refreshControl}
      data={data}
      keyExtractor={({ image, id }) => `${image}${id}`}
      renderItem={({ item, index }) => (
        <>
          {checkShouldDateBeRendered(dateAt(index), dateAt(index - 1)) && (
            <RecyclingBagDateSeparator date={dateAt(index)} />
          )}
          <RecyclingBagItem
            data={item}
            getMemberDetails={getProfileDetails(item, selectedRecyclingBag)}
            removeEnabled={removeEnabled}
            removeInProgress={removeInProgress}
            isGone={isGone?.(item)}
            onRemovePress={() => onRemovePress?.(item, index, data)}
          />
        </>
      )}
      maintainVisibleContentPosition={{ disabled: true }}
      // A row kept for later would stand on another one after a deletion. Without them scrolling takes more.
      maxItemsInRecyclePool={removeEnabled ? 0 : undefined}
      ItemSeparatorComponent={isRecyclingBag ? Border : null}
      ListHeaderComponent={listHeaderComponent}
      ListEmptyComponent={
        <ListPlaceholder {...fetched}>
          <View style={styles.empty}>
            <PendingRewardBagCard isRecyclingBag />
          </View>
        </ListPlaceholder>
      }
      ListFooterComponent={data.length ? <View style={styles.end} /> : null}
      onViewableItemsChanged={reportImpressions}
      viewabilityConfig={HALF_IN_VIEW}
    />
  );
}

const HALF_IN_VIEW = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  empty: { height: windowHeight - 200, justifyContent: 'center', padding: sizes.SPACING_BASE },
  end: { height: 10, backgroundColor: colors.BACKGROUND_WHITE },
});
