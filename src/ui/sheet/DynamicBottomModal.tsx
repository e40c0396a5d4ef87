import { useEffect, useEffectEvent } from 'react';
import { backButton } from '#/platform/backButton';
import { SheetFrame, type SheetLook } from './SheetFrame';
import { Portal } from './SheetHost';
import { useIsScreenInFront } from './useIsScreenInFront';
import { useSheet } from './useSheet';

export type SheetProps = SheetLook & {
  isVisible?: boolean;
  /** Called once for each closing, whatever closed the sheet. */
  onClose?: () => void;
  /** Takes the place of `onClose`. */
  onDismiss?: () => void;
  /** Whether the sheet can be dragged down to close it. */
  dismissOnPanDown?: boolean;
  /** What a tap beside the sheet does. */
  pressBehavior?: 'none' | 'close' | 'collapse';
  /** Whether the phone's back button closes the sheet. By default it does when a drag or a tap can, too. */
  closesOnBackButton?: boolean;
};

/** The general bottom sheet: over the whole app, and as high as its content. */
export function DynamicBottomModal({
  isVisible = false,
  onClose,
  onDismiss = onClose,
  dismissOnPanDown = true,
  pressBehavior = 'close',
  closesOnBackButton = dismissOnPanDown || pressBehavior !== 'none',
  ...look
}: SheetProps) {
  // When its screen leaves, a sheet closes as by the back button. One that can't be closed so waits out of sight.
  const isScreenInFront = useIsScreenInFront(isVisible);
  const isWaiting = !isScreenInFront && !closesOnBackButton;
  const { phase, close, end } = useSheet(isVisible && isScreenInFront, isWaiting ? undefined : onDismiss);
  const isOpen = phase === 'open';

  const closeOnBackButton = useEffectEvent(() => {
    if (closesOnBackButton) close();
    return closesOnBackButton;
  });
  useEffect(() => (isOpen ? backButton.subscribe(() => closeOnBackButton()) : undefined), [isOpen]);

  return (
    phase !== 'gone' && (
      <Portal isLeaving={!isOpen}>
        <SheetFrame
          {...look}
          isOpen={isOpen}
          onDraggedAway={end}
          isDraggable={dismissOnPanDown}
          onBackdropPress={pressBehavior === 'none' ? undefined : close}
          onEscape={closesOnBackButton ? close : undefined}
        />
      </Portal>
    )
  );
}
