import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { selectShouldDisposeBottomSheetRefs } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useSelect } from '#/core/store/useSelect';

/** Opens and closes a sheet as `isVisible` says. Each closing is reported once, when the sheet is gone. */
export function useSheet(isVisible: boolean, onDismiss?: () => void) {
  const ref = useRef<BottomSheet>(null);
  const close = () => ref.current?.close();

  const [isMounted, setIsMounted] = useState(isVisible);
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setIsMounted(true);
  }

  // A movement reports to the callbacks that it began with, so these look up what holds when it ends.
  const now = useRef({ isVisible, onDismiss });
  useEffect(() => {
    now.current = { isVisible, onDismiss };
  });
  const sheetProps = {
    ref,
    onChange(index: number) {
      if (index >= 0 && !now.current.isVisible) close(); // hidden before it could be closed
    },
    onClose() {
      setIsMounted(false);
      now.current.onDismiss?.();
    },
  };

  useEffect(() => {
    if (isVisible)
      ref.current?.expand(); // called back on its way out
    else ref.current?.close();
  }, [isVisible]);

  const dispatch = useDispatch();
  const shouldDispose = useSelect(selectShouldDisposeBottomSheetRefs);
  useEffect(() => {
    if (!shouldDispose) return;
    ref.current?.close();
    dispatch(AppActions.disposeBottomSheetRefs(false));
  }, [shouldDispose, dispatch]);

  return { isMounted, close, sheetProps };
}
