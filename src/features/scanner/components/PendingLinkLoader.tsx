import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { selectDeepLinkUrl } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { Loader } from '#/ui/Loader';

/** For a new user whose invitation is long in being looked up. */
export function PendingLinkLoader() {
  const isPending = Boolean(useSelect(selectDeepLinkUrl));
  const [isLate, setIsLate] = useState(false);
  useAfter(isPending, 1000, () => setIsLate(true));
  return isPending && isLate ? <Loader size="large" style={StyleSheet.absoluteFill} /> : null;
}
