import { useState, useSyncExternalStore } from 'react';
import { followStages, isInDoubt as isKeyInDoubt } from '#/api/lostAnswers/stages';
import { readRefusal, type RefusalReading } from '#/api/rest/readRefusal';
import { selectIsOnline } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import type { Cancelled } from '#/core/workflow/Cancelled';

const useIsInDoubt = (key?: string) => useSyncExternalStore(followStages, () => key !== undefined && isKeyInDoubt(key));

/** Whether a refusal has nothing more to say: the app knows what has become of the request, or there is a network again. */
export function useIsRefusalOver({ key, isOffline }: Pick<RefusalReading, 'key' | 'isOffline'>) {
  const isInDoubt = useIsInDoubt(key);
  const isOnline = useSelect(selectIsOnline);
  return isOffline ? isOnline : key !== undefined && !isInDoubt;
}

/**
 * Why a screen's last request has not come about: `showRefusal` takes the rejection. That it may have gone through is
 * over as soon as the app knows what has become of it, and that there was no network when there is one.
 */
export function useRefusal<Extra = unknown>() {
  /** A cancelled one was told elsewhere, as the user had left. */
  const [last, setLast] = useState<RefusalReading<Extra>>();
  const [isRead, setIsRead] = useState(false);
  const { key } = last ?? {};
  const isInDoubt = useIsInDoubt(key);
  const isOver = key !== undefined && !isInDoubt;
  const isOnline = useSelect(selectIsOnline);
  if (isOnline && last?.isOffline) setLast(undefined);

  /** Answers false if nothing went wrong: the user has left, or another press had come first. */
  function showRefusal(rejection: unknown) {
    const reading = readRefusal<Extra>(rejection);
    if (reading.isCancelled && !reading.key) {
      // What another try was refused with, which ends the doubt, has been told elsewhere.
      const isRefused = (rejection as Cancelled).cause !== undefined;
      if (isRefused) setLast((known) => (known?.key && !isKeyInDoubt(known.key) ? undefined : known));
      return false;
    }
    setLast(reading);
    setIsRead(false);
    return !reading.isCancelled;
  }

  return {
    showRefusal,
    /** To be shown, until the user has read it. */
    refusal: isRead || isOver || last?.isCancelled ? undefined : last,
    forget: () => setIsRead(true),
    /** It may have gone through, also if the user has closed the refusal. */
    isInDoubt,
    /** The app knows since what has become of it. */
    isOver,
    /** What the refusal said may have been done has been looked up since, and not by another try. */
    isFoundDone: isOver && !isRead,
  };
}
