import { Folded, Section } from '../parts/Section';
import { Cashback } from './Cashback';
import { DropOff } from './DropOff';
import { Faults } from './Faults';
import { FirstSteps } from './FirstSteps';
import { History } from './History';
import { Home } from './Home';
import { Invitations } from './Invitations';
import { Journey } from './Journey';
import { Marketing } from './Marketing';
import { Money } from './Money';
import { Outbox } from './Outbox';
import { News } from './News';
import { OwnStations } from './OwnStations';
import { PackageData } from './PackageData';
import { Packages } from './Packages';
import { PayoutAccounts } from './PayoutAccounts';
import { Prizes } from './Prizes';
import { ShoppingLists } from './ShoppingLists';
import { SignIn } from './SignIn';
import { SignUp } from './SignUp';
import { Store } from './Store';

/** A first visit, in its order; the sections are numbered. */
export const FirstVisitSections = () => (
  <>
    <SignIn />
    <Packages />
    <DropOff />
  </>
);

/** All else. A feature adds its section to the folded ones. */
export const MoreSections = () => (
  <>
    <Outbox />
    <Section title="More to try">
      <Folded>
        <SignUp />
        <FirstSteps />
        <Home />
        <Invitations />
        <ShoppingLists />
        <Prizes />
        <Journey />
        <Store />
        <Cashback />
        <News />
        <PackageData />
        <OwnStations />
        <Marketing />
        <Money />
        <PayoutAccounts />
        <History />
      </Folded>
    </Section>
    <Faults />
  </>
);
