import type { ProductScan } from '#/features/productCard/ProductScan';
import { cardDuration } from './cardDuration';

const everyday = {
  isSurveyDue: false,
  isFirstScan: false,
  isFirstConnectedBrandScan: false,
  isFirstTimeReachLimits: false,
  hasInstructions: false,
};
const questioned: ProductScan = {
  allowToChange: true,
  packageReviewFields: [{ id: 'material', active: true, status: 'NO_REVIEW' }],
};
const overLimit: ProductScan = { overLimit: true, overLimitError: { title: 'Enough' } };

test.each<[string, ProductScan, Partial<typeof everyday>, number]>([
  ['a known package', {}, {}, 4000],
  ['the survey wins', {}, { isSurveyDue: true, isFirstScan: true }, 20000],
  ['the first scan', { companyConnected: true }, { isFirstScan: true }, 8000],
  ['the first limit', overLimit, { isFirstTimeReachLimits: true }, 8000],
  ['a limit without a text', { overLimit: true }, { isFirstTimeReachLimits: true }, 4000],
  ['the first package of a partner', { companyConnected: true }, { isFirstConnectedBrandScan: true }, 8000],
  ['no partner’s package', {}, { isFirstConnectedBrandScan: true }, 4000],
  ['a question about the package', questioned, {}, 8000],
  ['a question beside a suggestion', { ...questioned, gpcCategory: { type: 'COUPON' } }, {}, 4000],
  ['a question beside instructions', questioned, { hasInstructions: true }, 4000],
])('%s', (_case, scan, now, milliseconds) => {
  expect(cardDuration(scan, { ...everyday, ...now })).toBe(milliseconds);
});
