import { useState, useSyncExternalStore } from 'react';
import { followStages, isDone as isKeyDone, isInDoubt as isKeyInDoubt } from '#/api/lostAnswers/stages';
import { readRefusal, type RefusalReading } from '#/api/rest/readRefusal';
import { selectIsOnline } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';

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
  /** Of the last request that may have gone through, also after another one that can't have. */
  const [key, setKey] = useState<string>();
  const isInDoubt = useIsInDoubt(key);
  const isOver = last?.key !== undefined && !isInDoubt;
  const isDone = useSyncExternalStore(followStages, () => key !== undefined && isKeyDone(key));
  const isOnline = useSelect(selectIsOnline);
  if (isOnline && last?.isOffline) setLast(undefined);

  /** Answers false if nothing went wrong: the user has left, or another press had come first. */
  function showRefusal(rejection: unknown) {
    const reading = readRefusal<Extra>(rejection);
    if (reading.isCancelled && !reading.key) return false;
    if (reading.key) setKey(reading.key);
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
    /** It has gone through, as the app knows since. */
    isDone,
    /** The same, but not by another try. */
    isFoundDone: isDone && !isRead,
  };
}
