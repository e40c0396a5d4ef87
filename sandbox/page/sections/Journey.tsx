import { Section } from '../parts/Section';
import { steer } from '../service';

export const Journey = () => (
  <Section
    title="Missions and streaks"
    hint="Three packages, one of them glass, complete the demo account’s mission; the next drop-off opens its chest. A scan a day keeps the streak. The veteran’s is 44 days long."
    action={
      <button className="quiet" onClick={() => steer('passDay')}>
        Let a day pass
      </button>
    }
  >
    <div className="card row">
      <p>A day later the next mission is open, and the streak waits for a scan.</p>
    </div>
  </Section>
);
