import { TAG_SIZE } from '#/core/constants';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { getStatusInfo, type Statuses } from './getStatusInfo';

/** Where the review of one coupon on a receipt stands. */
export function StatusTag(statuses: Statuses) {
  const { statusText, tagType } = useInLanguage(getStatusInfo)(statuses);
  return <CardTagContainer isVisible tagSize={TAG_SIZE.MEDIUM} tagType={tagType} tagText={statusText} />;
}
