import { memo, useRef, useState } from 'react';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import type { ProductValues } from '../productValues';
import { DeleteButton } from './DeleteButton';
import { ProductRow } from './ProductRow';
import { RowWalkthrough } from './RowWalkthrough';

const SWIPE_BEGINS_AFTER = 20;

type Props = ProductValues & {
  product: ShoppingListProduct;
  completed: boolean;
  hasWalkthrough: boolean;
  onChange: (id: string, change: Partial<ProductValues>) => void;
  onComplete: (product: ShoppingListProduct) => void;
  onDelete: (id: string) => void;
  onSwiping: (isSwiping: boolean) => void;
  onSubmit: () => void;
};

/**
 * A stored product: edited in place, and swiped to delete. A letter or a tick in a long list draws only its own row
 * again, if the functions stay the same.
 */
export const ProductItem = memo(function ProductItem(props: Props) {
  const { product, hasWalkthrough, onChange, onComplete, onDelete, onSwiping, onSubmit, ...values } = props;
  const { _id: id, data } = product;
  const swipeable = useRef<SwipeableMethods>(null);
  // The release of a swipe is no press on what lies under the finger.
  const [isAside, setIsAside] = useState(false);
  if (hasWalkthrough) return <RowWalkthrough name={values.name} amount={values.amount} image={data.image} />;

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
          name={values.name}
          // A keyboard can't swipe.
          onFocus={() => swipeable.current?.openRight()}
          onBlur={() => swipeable.current?.close()}
          onPress={() => {
            swipeable.current?.close();
            onDelete(id);
          }}
        />
      )}
    >
      <ProductRow
        {...values}
        image={data.image}
        onRemove={() => onDelete(id)}
        handleSubmitEditing={onSubmit}
        {...(!isAside && {
          onChange: (change) => onChange(id, change),
          onComplete: () => onComplete(product),
        })}
      />
    </Swipeable>
  );
});
