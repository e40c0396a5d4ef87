import { Fragment } from 'react';
import { showToCamera } from '../camera';
import { openInApp, qrCodeOf } from '../links';

const LINK = /([a-z][\w+.-]*:\/\/\S*[^\s.,!])/i;

/** A text whose links open in the app, or go before its camera as a QR code. */
export const LinkedText = ({ text }: { text: string }) =>
  text.split(LINK).map((piece, index) =>
    index % 2 ? (
      <Fragment key={index}>
        <button className="link" title="Open in the app" onClick={() => openInApp(piece)}>
          {piece}
        </button>{' '}
        <button className="quiet" onClick={() => showToCamera(qrCodeOf(piece))}>
          Show as QR code
        </button>
      </Fragment>
    ) : (
      piece
    ),
  );
