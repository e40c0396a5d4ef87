import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { selectSelectedLanguage } from '#/core/appSettings/appSettingsSelectors';
import { selectAccessible } from '#/core/entityAccess/selectAccessible';
import { shared } from '#/core/store/shared';

export const selectRoot = () => (state: RootState) => state.brands;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectBrands = createPropertySelector('data');
export const selectEtag = createPropertySelector('etag');

const selectFlagged = (flag: 'showOnPartner' | 'supportBarcodeless' | 'showOnRecyclable') =>
  shared(() => createSelector([selectBrands()], (brands) => brands.filter((brand) => brand[flag])));

export const selectBrandsForPartner = selectAccessible(selectFlagged('showOnPartner'));
export const selectBrandsForBarcodeless = selectAccessible(selectFlagged('supportBarcodeless'));
export const selectBrandsForRecyclable = selectFlagged('showOnRecyclable');

/** A selector itself, not a factory. */
export const selectBrandByPropsBrandId = (state: RootState, { brandId }: { brandId?: string }) =>
  state.brands.data.find(({ id }) => id === brandId);

const selectBrandBy = <Props>(idOf: (props: Props) => string | undefined) =>
  shared(() =>
    createSelector(
      [selectBrands(), (_state: RootState, props: Props) => idOf(props)],
      (brands, brandId) => brands.find(({ id }) => id === brandId) ?? null,
    ),
  );

type ScanProps = { scanData?: { brand_id?: string; gpcCategory?: { brand_id?: string } } };

export const selectBrandInfoForScan = selectBrandBy(({ scanData }: ScanProps) => scanData?.brand_id);
export const selectBrandInfoFromGpc = selectBrandBy(({ scanData }: ScanProps) => scanData?.gpcCategory?.brand_id);

type InstructionProps = { data?: { brand_id?: string; packageInstructionId?: string; legalInstructionId?: string } };

/** Only in the selected language: no other one stands in. */
const selectInstruction = (kind: 'packageInstructionId' | 'legalInstructionId') =>
  shared(() =>
    createSelector(
      [
        selectBrandBy(({ data }: InstructionProps) => data?.brand_id)(),
        (_state: RootState, { data }: InstructionProps) => data?.[kind],
        selectSelectedLanguage(),
      ],
      (brand, id, language) => brand?.packageInstructions[id ?? '']?.[language?.value ?? ''] ?? null,
    ),
  );

export const selectBrandInstructions = selectInstruction('packageInstructionId');
export const selectBrandLegalInstructions = selectInstruction('legalInstructionId');
