import { TAG_TYPE } from '#/core/constants';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { shownPrice, type CardStatus } from '../cardStatus';

export function PriceTag(status: CardStatus) {
  const points = shownPrice(status);
  return <CardTagContainer tagType={TAG_TYPE.POINTS} tagText={points} isVisible={points} />;
}
