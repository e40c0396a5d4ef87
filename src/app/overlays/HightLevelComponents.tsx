import { selectIsAppServerDisabled } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { appOverlays, systemOverlays } from './overlays';

/** The layer over every screen. */
export function HightLevelComponents() {
  const isServerDisabled = useSelect(selectIsAppServerDisabled);
  const overlays = isServerDisabled ? systemOverlays : [...systemOverlays, ...appOverlays];
  return overlays.map((Overlay, row) => <Overlay key={row} />);
}
