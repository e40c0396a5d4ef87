import { useDeferredValue } from 'react';
import { selectIsAppServerDisabled } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { appOverlays, systemOverlays } from './overlays';

/** The layer over every screen. The first of those doesn't wait for it. */
export function HightLevelComponents() {
  const isServerDisabled = useSelect(selectIsAppServerDisabled);
  const isUnderWay = useDeferredValue(true, false);
  if (!isUnderWay) return null;
  const overlays = isServerDisabled ? systemOverlays : [...systemOverlays, ...appOverlays];
  return overlays.map((Overlay, row) => <Overlay key={row} />);
}
