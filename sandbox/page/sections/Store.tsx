import { openInApp } from '../links';
import { Section } from '../parts/Section';
import { useOverview } from '../service';

export function Store() {
  const { storeLinks } = useOverview();
  return (
    <Section
      title="Coupons and gifts"
      hint="Spend your Coins under “Rewards”. The card of the strawberry yoghurt suggests a coupon, and each gift opens once."
    >
      <div className="card">
        {storeLinks.map(({ name, link }) => (
          <div key={link} className="row">
            {name}
            <button className="quiet" aria-label={`Open: ${name}`} title={link} onClick={() => openInApp(link)}>
              Open its link
            </button>
          </div>
        ))}
      </div>
    </Section>
  );
}
