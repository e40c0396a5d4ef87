import { useState } from 'react';
import { Choice } from '../parts/Choice';
import { Section } from '../parts/Section';
import { phone } from '../phone';
import { steer, useOverview } from '../service';

const MODES = { Fine: undefined, Slow: { delay: 2500 }, Failing: { status: 503 }, Gone: { drop: true } };
type Mode = keyof typeof MODES;
const NAMES = Object.keys(MODES) as Mode[];

/** An app that doesn't answer must not keep the page from starting again. */
const TIMEOUT = 5000;

async function startAfresh() {
  await steer('reset');
  const reload = () => location.reload();
  phone.hear('forgotten', reload);
  setTimeout(reload, TIMEOUT);
  phone.send('forget', null);
}

export function Faults() {
  const { disturbances } = useOverview();
  const [mode, setMode] = useState(
    NAMES.find((name) => JSON.stringify(MODES[name]) === JSON.stringify(disturbances.at(-1))),
  );

  async function choose(name: Mode) {
    setMode(name);
    await steer('endDisturbances');
    if (MODES[name]) await steer('disturb', MODES[name]);
  }

  return (
    <Section title="When things go wrong" hint="See how the app copes when the service is…">
      <Choice label="The service is" options={NAMES} chosen={mode} onChoose={choose} />
      <div className="card row">
        Reset app and service
        <button className="quiet" onClick={startAfresh}>
          Start afresh
        </button>
      </div>
    </Section>
  );
}
