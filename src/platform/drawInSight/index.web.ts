import { elementOf } from '../shared/elementOf';
import type { DrawInSight } from './types';

/** Leaves out the one pixel that a sheet shows before it is measured. */
const MARGIN = '0px 0px -2px';

/**
 * Chromium draws ahead what lies just outside the window. When that comes into the window half drawn, the page may
 * stand still.
 */
export const drawInSight: DrawInSight = (view) => {
  const element = elementOf(view);
  if (!element) return;
  const observer = new IntersectionObserver(
    (sights) => {
      element.style.opacity = sights.at(-1)?.isIntersecting ? '' : '0';
    },
    { root: document, rootMargin: MARGIN },
  );
  observer.observe(element);
  return () => observer.disconnect();
};
