import { showToCamera } from '../camera';
import { openInApp, qrCodeOf } from '../links';
import { Section } from '../parts/Section';
import { steer, useOverview } from '../service';

export function Invitations() {
  const { invitations } = useOverview();
  return (
    <Section
      title="Invitations"
      hint="For a second phone, open this page in a private window and sign in as the other user. Reload a phone to see what the other has added."
      action={
        <button className="quiet" onClick={() => steer('expireInvitations')}>
          Let new links expire
        </button>
      }
    >
      <ul className="invitations">
        {invitations.map(({ name, from, path, isExpired }) => {
          const link = `${location.origin}/${path}`;
          return (
            <li key={path} className="card row">
              <p>
                “{name}”, {isExpired ? 'expired' : `from ${from}`}
              </p>
              <button className="quiet" onClick={() => openInApp(link)}>
                Open link
              </button>
              <button className="quiet" onClick={() => showToCamera(qrCodeOf(link))}>
                Show as QR code
              </button>
            </li>
          );
        })}
      </ul>
    </Section>
  );
}
