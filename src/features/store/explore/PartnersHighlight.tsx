import { createSelector } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useKeptList } from '#/core/components/useKeptList';
import { StoreTabIndex } from '#/core/routeTabs';
import { reuseUnchanged } from '#/core/store/reuseUnchanged';
import { useSelect } from '#/core/store/useSelect';
import { PartnerCell } from '#/features/brands/components/PartnerCell';
import { PartnerModal } from '#/features/brands/components/PartnerModal';
import { getBrands } from '#/features/brands/partnerRows';
import { selectPartnerBrands } from '#/features/brands/partnerSelectors';
import { reportImpression } from '#/features/brands/useBrandImpressions';
import messages, { useText } from '#/i18n/messages';
import { sizes } from '#/ui/theme/theme';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

const isSame = <Value,>(before: Value, after: Value) => reuseUnchanged(before, after, true) === before;

/**
 * Each answer brings the brands and their offers anew, and they are drawn again only if that has changed them. The random
 * picks hold still until there are other brands.
 */
function selectRows() {
  const selectBrands = selectPartnerBrands();
  const selectIds = createSelector([selectBrands], (brands) => brands.map(({ id }) => id), {
    memoizeOptions: { resultEqualityCheck: shallowEqual },
  });
  return createSelector(
    [selectBrands, createSelector([selectIds], getBrands)],
    (brands, rows) => {
      const byId = new Map(brands.map((brand) => [brand.id, brand]));
      return brands.length
        ? rows.map((row) => row.map((cell) => (typeof cell === 'object' ? cell : byId.get(cell)!)))
        : [];
    },
    { memoizeOptions: { resultEqualityCheck: isSame } },
  );
}

export function PartnersHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const text = useText();
  const rows = useKeptList(useSelect(selectRows));
  const [chosenId, setChosenId] = useState<string>();
  const brands = useKeptList(useSelect(selectPartnerBrands));
  const chosen = brands.find(({ id }) => id === chosenId);
  const { isShow } = status;

  // Each answer counts as a new look, also when it brings nothing new.
  useEffect(() => {
    if (!isShow) return;
    for (const cell of rows.flat()) {
      if (!('isEmpty' in cell)) reportImpression({ origin: 'explore page', brandId: cell.id });
    }
  }, [brands, rows, isShow]);

  return (
    <HighlightCardBaseComponent
      {...status}
      icon="partners"
      title={text(tabs.exploreTab.partners.title)}
      shortTitle={text(tabs.partners.title)}
      isFilled={rows.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.PARTNERS)}
    >
      {rows.map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map((cell) => (
            <PartnerCell
              key={cell.id}
              brand={cell}
              onPress={'isEmpty' in cell ? undefined : () => setChosenId(cell.id)}
            />
          ))}
        </View>
      ))}
      <PartnerModal isVisible={Boolean(chosen)} data={chosen} onClosePress={() => setChosenId(undefined)} />
    </HighlightCardBaseComponent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: sizes.SPACING_BASE },
});
