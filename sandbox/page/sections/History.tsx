import { offerRoute } from '../links';
import { Copyable } from '../parts/Copyable';
import { Section } from '../parts/Section';
import { useOverview } from '../service';

const SCREENS = { 'History in tabs': 'HISTORY_DASHBOARD', 'Saved CO₂': 'DashboardStatistics' };

export function History() {
  const { veteran } = useOverview();
  return (
    <Section title="History and statistics" hint="Under “Profile”. They are counted from what is done in this sandbox.">
      <div className="card row">
        <p>
          With every kind of entry: <Copyable text={veteran.email} /> <Copyable text={veteran.password} />
        </p>
      </div>
      <div className="card row">
        <p>By a card</p>
        {Object.entries(SCREENS).map(([button, route]) => (
          <button key={route} className="quiet" onClick={() => offerRoute(route, button)}>
            {button}
          </button>
        ))}
      </div>
    </Section>
  );
}
