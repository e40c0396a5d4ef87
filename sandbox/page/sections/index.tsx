import { DropOff } from './DropOff';
import { Faults } from './Faults';
import { FirstSteps } from './FirstSteps';
import { Invitations } from './Invitations';
import { Money } from './Money';
import { Outside } from './Outside';
import { OwnStations } from './OwnStations';
import { Packages } from './Packages';
import { PayoutAccounts } from './PayoutAccounts';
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

/** All else. A feature adds its section here, above the faults. */
export const World = () => (
  <>
    <Outside />
    <SignUp />
    <FirstSteps />
    <Invitations />
    <Store />
    <OwnStations />
    <Money />
    <PayoutAccounts />
    <Faults />
  </>
);
