import { memo, useRef, useState } from 'react';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { Picture } from '#/api/records/Picture';
import type { ProductValues } from '../productValues';
import { DeleteButton } from './DeleteButton';
import { ProductRow } from './ProductRow';
import { RowWalkthrough } from './RowWalkthrough';

const SWIPE_BEGINS_AFTER = 20;

type Props = ProductValues & {
  id: string;
  image?: string | Picture;
  completed: boolean;
  hasWalkthrough: boolean;
  onChange: (id: string, change: Partial<ProductValues>) => void;
  onComplete: (id: string) => void;
  onDelete: (id: string) => void;
  onSwiping: (isSwiping: boolean) => void;
  onSubmit: () => void;
};

/**
 * A stored product: edited in place, and swiped to delete. A letter or a tick in a long list draws only its own row
 * again, if the functions stay the same.
 */
export const ProductItem = memo(function ProductItem(props: Props) {
  const { id, image, hasWalkthrough, onChange, onComplete, onDelete, onSwiping, onSubmit, ...values } = props;
  const swipeable = useRef<SwipeableMethods>(null);
  // The release of a swipe is no press on what lies under the finger.
  const [isAside, setIsAside] = useState(false);
  if (hasWalkthrough) return <RowWalkthrough name={values.name} amount={values.amount} image={image} />;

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
        image={image}
        onRemove={() => onDelete(id)}
        handleSubmitEditing={onSubmit}
        {...(!isAside && {
          onChange: (change) => onChange(id, change),
          onComplete: () => onComplete(id),
        })}
      />
    </Swipeable>
  );
});
