import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { selectShouldDisposeBottomSheetRefs } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { usePrefersReducedMotion } from '#/platform/motion';

/** Milliseconds that a sheet takes to come or to go. */
export const SHEET_TRAVEL = 280;

/** The clock ends a closing: the sheet package reports none that begins too early or meets a change of size. */
const GONE_AFTER = SHEET_TRAVEL + 20;

type Phase = 'open' | 'leaving' | 'gone';

const leave = (phase: Phase) => (phase === 'open' ? 'leaving' : phase);

/** Opens and closes a sheet as `isVisible` says. Each closing is reported once, when the sheet is gone. */
export function useSheet(isVisible: boolean, onDismiss?: () => void) {
  const [phase, setPhase] = useState<Phase>(isVisible ? 'open' : 'gone');
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    setPhase(isVisible ? 'open' : leave);
  }
  const close = () => setPhase(leave);
  const end = () => setPhase('gone');
  const isStill = usePrefersReducedMotion();
  useEffect(() => {
    if (phase !== 'leaving') return;
    const timer = setTimeout(setPhase, isStill ? 0 : GONE_AFTER, 'gone');
    return () => clearTimeout(timer);
  }, [phase, isStill]);

  // Told only once it is drawn so: an opening that is on its way meanwhile wins.
  const report = useEffectEvent(() => onDismiss?.());
  const wasThere = useRef(false);
  useLayoutEffect(() => {
    if (phase === 'gone' && wasThere.current) report();
    wasThere.current = phase !== 'gone';
  }, [phase]);

  const dispatch = useDispatch();
  const shouldDispose = useSelect(selectShouldDisposeBottomSheetRefs);
  if (shouldDispose && phase === 'open') setPhase('leaving');
  useWhen(shouldDispose, () => dispatch(AppActions.disposeBottomSheetRefs(false)));

  return { phase, close, end };
}
