import { Folded, Section } from '../parts/Section';
import { DropOff } from './DropOff';
import { Faults } from './Faults';
import { FirstSteps } from './FirstSteps';
import { History } from './History';
import { Invitations } from './Invitations';
import { Money } from './Money';
import { Outside } from './Outside';
import { OwnStations } from './OwnStations';
import { Packages } from './Packages';
import { PayoutAccounts } from './PayoutAccounts';
import { ShoppingLists } from './ShoppingLists';
import { SignIn } from './SignIn';
import { SignUp } from './SignUp';
import { Store } from './Store';

/** A first visit, in its order; the sections are numbered. */
export const Road = () => (
  <>
    <SignIn />
    <Packages />
    <DropOff />
  </>
);

/** All else. A feature adds its section to the folded ones. */
export const World = () => (
  <>
    <Outside />
    <Section title="More to try">
      <Folded>
        <SignUp />
        <FirstSteps />
        <Invitations />
        <ShoppingLists />
        <Store />
        <OwnStations />
        <Money />
        <PayoutAccounts />
        <History />
      </Folded>
    </Section>
    <Faults />
  </>
);
