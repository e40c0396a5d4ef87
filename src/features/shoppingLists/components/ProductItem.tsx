import { useRef, useState } from 'react';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { DeleteButton } from './DeleteButton';
import { ProductRow, type ProductRowProps } from './ProductRow';
import { RowWalkthrough } from './RowWalkthrough';

const SWIPE_BEGINS_AFTER = 20;

type Props = Omit<ProductRowProps, 'image'> & {
  data: ShoppingListProduct['data'];
  hasWalkthrough: boolean;
  onDelete: () => void;
  onSwiping: (isSwiping: boolean) => void;
};

/** A stored product: edited in place, and swiped to delete. One that the user is too young for is not drawn. */
export function ProductItem({ data, hasWalkthrough, onDelete, onSwiping, onChange, onComplete, ...row }: Props) {
  const swipeable = useRef<SwipeableMethods>(null);
  // The release of a swipe is no press on what lies under the finger.
  const [isAside, setIsAside] = useState(false);
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: data });
  if (isUnderAgeRestriction) return null;
  if (hasWalkthrough) return <RowWalkthrough name={row.name} amount={row.amount} image={data.image} />;

  function begin() {
    setIsAside(true);
    onSwiping(true);
  }
  return (
    <Swipeable
      ref={swipeable}
      overshootRight={false}
      dragOffsetFromLeftEdge={SWIPE_BEGINS_AFTER}
      dragOffsetFromRightEdge={SWIPE_BEGINS_AFTER}
      onSwipeableOpenStartDrag={begin}
      onSwipeableCloseStartDrag={begin}
      onSwipeableWillOpen={() => onSwiping(false)}
      onSwipeableWillClose={() => onSwiping(false)}
      onSwipeableClose={() => setIsAside(false)}
      renderRightActions={() => (
        <DeleteButton
          name={row.name}
          // A keyboard can't swipe.
          onFocus={() => swipeable.current?.openRight()}
          onBlur={() => swipeable.current?.close()}
          onPress={() => {
            swipeable.current?.close();
            onDelete();
          }}
        />
      )}
    >
      <ProductRow {...row} image={data.image} onRemove={onDelete} {...(!isAside && { onChange, onComplete })} />
    </Swipeable>
  );
}
