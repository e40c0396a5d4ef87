import { marketingCards, scannerGreeting } from '../../seed/marketingCards';
import { openInApp } from '../links';
import { Section } from '../parts/Section';
import { phone } from '../phone';

function showCards() {
  phone.send('contentCards', marketingCards(location.origin));
  openInApp('gettobrin://rewards');
}

function greet() {
  phone.send('contentCards', [scannerGreeting(location.origin, `greeting-${Date.now()}`)]);
  openInApp('gettobrin://SCANNER');
}

const OFFERS = [
  { name: 'Cards on the home screen, the scanner and the rewards', button: 'Send the cards', act: showCards },
  { name: 'A card over the scanner', button: 'Send a greeting', act: greet },
  { name: 'No campaign', button: 'Withdraw all', act: () => phone.send('contentCards', []) },
];

export const Marketing = () => (
  <Section title="Marketing cards" hint="Sending them again brings back those that were dismissed.">
    <div className="card">
      {OFFERS.map(({ name, button, act }) => (
        <div key={name} className="row">
          {name}
          <button className="quiet" onClick={act}>
            {button}
          </button>
        </div>
      ))}
    </div>
  </Section>
);
