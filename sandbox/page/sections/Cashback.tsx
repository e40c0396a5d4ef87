import { PHOTO_FAULTS, READER_MODES, type ReceiptVerdict } from '../../receiptChoices';
import type { Receipt } from '../../seed/receipts';
import { Choice } from '../parts/Choice';
import { Section } from '../parts/Section';
import { Shelf } from '../parts/Shelf';
import { steer, useOverview } from '../service';

const SAMPLE = { name: 'A shop’s receipt', picture: '/pictures/receipt.png' };

export function Cashback() {
  const { readerMode, waitingReceipts } = useOverview();
  return (
    <Section
      title="Cashback"
      hint="Choose cashback under “Rewards”, or on the card of the rye crispbread. Hold the receipt before the camera, or save it and pick the file. Then review it here."
    >
      <Shelf things={[SAMPLE]} />
      <div className="card row">
        <a className="link" href={SAMPLE.picture} download>
          Save it as a picture
        </a>
        <a className="link" href="/pictures/receipt.pdf" download>
          Save it as a PDF
        </a>
      </div>
      <Choice
        label="The receipt reader"
        options={[...READER_MODES]}
        chosen={readerMode}
        onChoose={(mode) => steer('setReceiptReader', { mode })}
      />
      {waitingReceipts.map((receipt) => (
        <WaitingReceipt key={receipt.id} {...receipt} />
      ))}
    </Section>
  );
}

function WaitingReceipt({ id, photos, claims, comment }: Receipt) {
  const refusals: [label: string, verdict: ReceiptVerdict][] = [
    ...Object.entries(PHOTO_FAULTS).map(([photoFault, name]): [string, ReceiptVerdict] => [
      `Photo: ${name}`,
      { id, photoFault },
    ]),
    ...claims.map((claim): [string, ReceiptVerdict] => [`Coupon: ${claim.title}`, { id, refusedClaim: claim.id }]),
  ];
  return (
    <div className="card">
      <div className="row">
        <a className="link" href={photos.at(-1)!.source} target="_blank" title="Open what was uploaded">
          {claims.map(({ title }) => title).join(', ') || 'A receipt'}
        </a>
      </div>
      {comment && <div className="row">“{comment}”</div>}
      <div className="row">
        <button className="primary" onClick={() => steer('reviewReceipt', { id })}>
          Approve
        </button>
        <select
          aria-label="Refuse"
          value=""
          className="narrow"
          onChange={({ target }) => steer('reviewReceipt', refusals[Number(target.value)]![1])}
        >
          <option value="" disabled>
            Refuse…
          </option>
          {refusals.map(([label], place) => (
            <option key={place} value={place}>
              {label}
            </option>
          ))}
        </select>
      </div>
    </div>
  );
}
