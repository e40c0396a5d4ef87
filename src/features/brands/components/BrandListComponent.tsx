import { useState } from 'react';
import type { PartnerBrand } from '../brandFilter';
import { BrandsGrid, type BrandsGridProps } from './BrandsGrid';
import { PartnerModal } from './PartnerModal';

/** The grid of partners, and the sheet of the one that is chosen. */
export function BrandListComponent(props: Omit<BrandsGridProps, 'onItemPress'>) {
  const [chosen, setChosen] = useState<PartnerBrand>();
  return (
    <>
      <BrandsGrid {...props} onItemPress={setChosen} />
      <PartnerModal isVisible={Boolean(chosen)} data={chosen} onClosePress={() => setChosen(undefined)} />
    </>
  );
}
