import { useState } from 'react';
import { useKeptList } from '#/core/components/useKeptList';
import { BrandsGrid, type BrandsGridProps } from './BrandsGrid';
import { PartnerModal } from './PartnerModal';

/** The grid of partners, and the sheet of the one that is chosen. */
export function BrandListComponent(props: Omit<BrandsGridProps, 'onItemPress'>) {
  const [chosenId, setChosenId] = useState<string>();
  const chosen = useKeptList(props.data).find(({ id }) => id === chosenId);
  return (
    <>
      <BrandsGrid {...props} onItemPress={({ id }) => setChosenId(id)} />
      <PartnerModal isVisible={Boolean(chosen)} data={chosen} onClosePress={() => setChosenId(undefined)} />
    </>
  );
}
