import { offerRoute } from '../links';
import { Copyable } from '../parts/Copyable';
import { Section } from '../parts/Section';
import { steer, useOverview } from '../service';

const on = 'POST /transactions/simple';

const inWords = new Intl.ListFormat('en', { type: 'disjunction' });

const TRANSFERS = { 'Send Coins': 'TransfersCoins', 'Send money': 'TransfersCash' };

const MISHAPS = {
  Late: { afterwards: true, delay: 8000 },
  Lost: { afterwards: true, drop: true },
  Refused: { status: 400, error: 'Payments are paused for a moment.' },
};

export function Money() {
  const { money, disturbances } = useOverview();
  const isArmed = disturbances.some((disturbance) => disturbance.on === on);
  return (
    <Section
      title="Money"
      hint={
        <>
          Withdraw and donate under “Rewards”, in an app for {inWords.format(money.countries)}; new accounts withdraw
          after a week. The country is changed by the flag on the welcome screen. Transfers open from a campaign’s card;
          send to <Copyable text={money.recipient} />.
        </>
      }
    >
      <div className="card row">
        <p>Transfers</p>
        {Object.entries(TRANSFERS).map(([button, route]) => (
          <button key={route} className="quiet" onClick={() => offerRoute(route, button)}>
            {button}
          </button>
        ))}
      </div>
      <div className="card row">
        <p>{isArmed ? 'Now make a payment' : 'The next payment’s answer'}</p>
        {Object.entries(MISHAPS).map(([name, mishap]) => (
          <button
            key={name}
            className="quiet"
            disabled={isArmed}
            onClick={() => steer('disturb', { on, times: 1, ...mishap })}
          >
            {name}
          </button>
        ))}
      </div>
      <div className="card row">
        <p>
          In euros: <Copyable text={money.euro.email} /> <Copyable text={money.euro.password} />
        </p>
      </div>
    </Section>
  );
}
