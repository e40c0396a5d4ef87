import { Section } from '../parts/Section';
import { phone } from '../phone';
import { steer } from '../service';

/** The service tells a running app of no new mission. */
const restartAfter = (name: 'passDay' | 'completeMissionsByOtherAccount') => () => steer(name).then(phone.restart);

export const Journey = () => (
  <Section
    title="Missions and streaks"
    hint="Three packages, one of them glass, complete the demo account’s mission; their drop-off opens its chest and reaches the next level. The veteran’s next scan earns a streak’s chest. Both buttons start the app anew."
  >
    <div className="card row">
      <p>Opens the next mission</p>
      <button className="quiet" onClick={restartAfter('passDay')}>
        Let a day pass
      </button>
    </div>
    <div className="card row">
      <p>The mission, by another account</p>
      <button className="quiet" onClick={restartAfter('completeMissionsByOtherAccount')}>
        Done elsewhere
      </button>
    </div>
  </Section>
);
