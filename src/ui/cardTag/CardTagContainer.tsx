import { TAG_TYPE } from '#/core/constants';
import { selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { CardTag, type CardTagProps } from './CardTag';

/** The tag, unless it tells of cash or points in a market that doesn't show them. */
export function CardTagContainer(props: CardTagProps) {
  const isShowCash = useSelect(selectIsShowCash);
  const isShowPoints = useSelect(selectIsShowPoints);
  if (props.tagType === TAG_TYPE.CASH && !isShowCash) return null;
  if (props.tagType === TAG_TYPE.POINTS && !isShowPoints) return null;
  return <CardTag {...props} />;
}
export default CardTagContainer;
