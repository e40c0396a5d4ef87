import { useSelector } from 'react-redux';
import { selectPhase } from './phases';

/** How the fetch that an action asks for stands: `usePhase(GuidesActions.getGuides)`. */
export const usePhase = (...fetch: Parameters<typeof selectPhase>) => useSelector(selectPhase(...fetch));
