import { Section } from '../parts/Section';

export const PayoutAccounts = () => (
  <Section
    title="Payout accounts"
    hint="Add one under “Rewards”, “Transfer”, which new accounts have after a week. “Trustly” opens a page of the sandbox, and any e-mail address is a PayPal account."
  >
    <div className="card">
      <p>
        Sweden: Hamnbanken, clearing number <b>6000</b>, account number <b>12345</b>
      </p>
      <p>
        Norway: IBAN <b>NO8330001234567</b>, Swift <b>FJORNO22</b>
      </p>
    </div>
  </Section>
);
