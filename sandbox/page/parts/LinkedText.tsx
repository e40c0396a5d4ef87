import { Fragment } from 'react';
import { showToCamera } from '../camera';
import { phone } from '../phone';

const LINK = /([a-z][\w+.-]*:\/\/\S*[^\s.,!])/i;

const qrCodeOf = (link: string) => ({ name: link, code: `/sandbox/qr?${new URLSearchParams({ text: link })}` });

/** A text whose links open in the app, or go before its camera as a QR code. */
export const LinkedText = ({ text }: { text: string }) =>
  text.split(LINK).map((piece, index) =>
    index % 2 ? (
      <Fragment key={index}>
        <button className="link" title="Open in the app" onClick={() => phone.send('link', piece)}>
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
