import { LOTTERY_STAGES } from '../../lotteryStages';
import { Choice } from '../parts/Choice';
import { Section } from '../parts/Section';
import { Shelf } from '../parts/Shelf';
import { steer, useOverview } from '../service';

export function Prizes() {
  const { challengeCodes, lotteries, waitingPhotos } = useOverview();
  return (
    <Section
      title="Challenges and lotteries"
      hint="Three more tins complete “Tin hero”, and scanning the cup starts a photo challenge. Drop off a Havrik or Björka package for a ticket, then draw its lottery. Prizes wait under “Journey”, “History”."
    >
      <Shelf things={challengeCodes} />
      {lotteries.map(({ id, name, stage }) => (
        <div key={id}>
          <p aria-hidden>{name}</p>
          <Choice
            label={name}
            options={[...LOTTERY_STAGES]}
            chosen={stage}
            onChoose={(chosen) => steer('drawLottery', { id, stage: chosen })}
          />
        </div>
      ))}
      {waitingPhotos > 0 && (
        <div className="card row">
          A photo of litter waits
          <button className="quiet" onClick={() => steer('reviewPhotos', { isApproved: true })}>
            Approve
          </button>
          <button className="quiet" onClick={() => steer('reviewPhotos', { isApproved: false })}>
            Refuse
          </button>
        </div>
      )}
    </Section>
  );
}
