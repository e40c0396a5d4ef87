import { useEffect, useLayoutEffect } from 'react';
import { FRAME_NAME, phone } from '../phone';
import { useOverview } from '../service';

/** Room for the camera's island and the home bar, clear of the round corners. */
const INSETS = { top: 44, bottom: 24 };
const NO_INSETS = { top: 0, bottom: 0 };

const HEIGHT = 868;
const MARGIN = 16;

/** The app always has a phone's size; a low window shows all of it smaller. */
const fit = () =>
  document.documentElement.style.setProperty('--fit', String(Math.min(1, (innerHeight - 2 * MARGIN) / HEIGHT)));

export function Phone({ isFramed, isCovered }: { isFramed: boolean; isCovered: boolean }) {
  const { appUrl } = useOverview();
  useEffect(() => phone.set('insets', isFramed ? INSETS : NO_INSETS), [isFramed]);
  useEffect(() => phone.set('isOutOfSight', isCovered), [isCovered]);
  useLayoutEffect(() => {
    fit();
    addEventListener('resize', fit);
    return () => removeEventListener('resize', fit);
  }, []);

  return (
    <div className="stand" inert={isCovered}>
      <div className="phone">
        {appUrl ? (
          <iframe
            name={FRAME_NAME}
            src={appUrl}
            title="Tobrin"
            allow="camera; clipboard-write; screen-wake-lock; web-share"
          />
        ) : (
          <p>
            The app is not built yet. Run <code>npm start</code> and come back.
          </p>
        )}
      </div>
    </div>
  );
}
