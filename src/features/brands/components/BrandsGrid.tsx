import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShopDrawing } from '#/assets/illustrations/storeDrawings';
import { useKeptList } from '#/core/components/useKeptList';
import { useFetched } from '#/core/store/useFetched';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors, sizes } from '#/ui/theme/theme';
import type { PartnerBrand } from '../brandFilter';
import { BrandsActions } from '../brandsSlice';
import { modifyFinalListToRender, PARTNERS_IN_A_ROW, type FillerCell } from '../partnerRows';
import { filterData, withRewards, type Category } from '../rewardFilters';
import { useBrandImpressions } from '../useBrandImpressions';
import { ConnectBlock } from './ConnectBlock';
import { FilterModal } from './FilterModal';
import { NoDataBlock } from './NoDataBlock';
import { PartnerCell } from './PartnerCell';

export type BrandsGridProps = {
  data: PartnerBrand[];
  onItemPress: (brand: PartnerBrand) => void;
  onRefreshing: () => void;
  isRefreshing: boolean;
};

type Cell = PartnerBrand | FillerCell;

const byName = (one: PartnerBrand, other: PartnerBrand) =>
  Number(one.name > other.name) - Number(one.name < other.name);
const impressionOf = (cell: Cell) => ({ origin: 'ourPartners', brandId: 'isEmpty' in cell ? undefined : cell.id });

/** All partners by name, and the filter over them. */
export function BrandsGrid({ data, onItemPress, onRefreshing, isRefreshing }: BrandsGridProps) {
  const text = useText();
  const brands = useKeptList(data);
  const fetched = useFetched(BrandsActions.getBrands, { actionCreator: BrandsActions.getBrandsData, eachVisit: true });
  const impressions = useBrandImpressions(30, impressionOf);
  const { refreshControl } = usePullToRefresh(isRefreshing, onRefreshing);
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const [activeFilters, setActiveFilters] = useState<Category[]>([]);

  function applyFilters(selection: Category[]) {
    setActiveFilters(selection);
    setIsFilterOpen(false);
  }

  const cells = modifyFinalListToRender([...withRewards(brands, activeFilters)].sort(byName));
  const header = (
    <RewardsTabHeaderCard
      mainImage={ShopDrawing}
      title={text(messages.app.rewards.tabs.partners.main.title)}
      themeColor={colors.BACKGROUND_BEIGE}
      buttonList={[
        helpButton(IntercomService.openPartnersPageArticle, !activeFilters.length),
        {
          key: 'filter',
          icon: 'filter',
          color: colors.MAIN_GREEN_300,
          label: text(messages.app.brands.filter.title),
          isVisible: true,
          flagCount: activeFilters.length,
          onPress: () => setIsFilterOpen(true),
        },
      ]}
    />
  );

  return (
    <>
      <FlashList
        {...drawnAtOnce}
        {...useKeptScroll('brands')}
        {...impressions}
        data={cells}
        numColumns={PARTNERS_IN_A_ROW}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <PartnerCell brand={item} onPress={'isEmpty' in item ? undefined : () => onItemPress(item)} />
          </View>
        )}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={styles.content}
        ListHeaderComponent={header}
        ListHeaderComponentStyle={styles.header}
        ListFooterComponent={
          <View style={styles.footer}>
            {!data.length && (
              <ListPlaceholder {...fetched}>
                <NoDataBlock />
              </ListPlaceholder>
            )}
            <ConnectBlock />
          </View>
        }
        refreshControl={refreshControl}
      />
      <FilterModal
        isVisible={isFilterOpen}
        rewardTypes={filterData}
        activeRewardTypesId={activeFilters}
        onPressSave={applyFilters}
        onClearFiltersPress={() => applyFilters([])}
        onClose={() => setIsFilterOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.SPACING_BASE },
  header: { marginHorizontal: -sizes.SPACING_BASE, marginBottom: sizes.SPACING_XS },
  cell: { alignItems: 'center' },
  footer: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_L },
});
