import { useDispatch } from 'react-redux';
import { CrowdsourcedPackageActions } from '#/features/packageData/crowdsourcedPackagesSlice';
import { MISSING_DATA } from '#/features/packageData/missingData';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import type { ReviewField } from './ProductScan';

/** A package as the collection of package data takes it over. */
export type QuestionedPackage = {
  packageReviewFields?: ReviewField[] | null;
  code?: string;
  codeType?: string;
  packageId?: string;
  closeProductCard?: () => void;
};

/** Lets the press be seen before the card goes. */
const HANDOVER_DELAY = 500;

export const FROM_PRODUCT_CARD = { origin: 'productCard' };

/** Gives the function that closes the card and asks the user for one fact about the package. */
export function useAskAboutPackage({
  packageReviewFields,
  code,
  codeType,
  packageId,
  closeProductCard,
}: QuestionedPackage) {
  const dispatch = useDispatch();

  function handOver(id: string) {
    dispatch(CrowdsourcedPackageActions.setPackageInfoMissing(packageReviewFields ?? []));
    dispatch(CrowdsourcedPackageActions.setPackageData({ code, code_type: codeType, packageId }));
    dispatch(CrowdsourcedPackageActions.setActiveQuestionId(id));
    closeProductCard?.();
    // A photo has a screen of its own.
    if (id === MISSING_DATA.IMAGE) {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_ADD_PHOTO, FROM_PRODUCT_CARD);
    } else dispatch(CrowdsourcedPackageActions.setIsCrowdsourcedPackagesModalVisible(true));
  }

  return (id: string) => void setTimeout(handOver, HANDOVER_DELAY, id);
}
