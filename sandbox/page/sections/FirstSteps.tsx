import { offerRoute, openInApp } from '../links';
import { Section } from '../parts/Section';

export const FirstSteps = () => (
  <Section
    title="Demo and verification"
    hint="A new account meets the demo under “Scan & Sort”. It has verified nothing yet, and neither has Friendly Neighbour; codes come to “The world outside”."
  >
    <div className="card row">
      <button className="quiet" onClick={() => openInApp('gettobrin://DEMO_SCAN')}>
        Demo
      </button>
      <button className="quiet" onClick={() => offerRoute('HowItWorksContent', 'How it works')}>
        How it works
      </button>
      <button className="quiet" onClick={() => offerRoute('TransfersCoins', 'Verify to send Coins')}>
        Verify
      </button>
    </div>
  </Section>
);
