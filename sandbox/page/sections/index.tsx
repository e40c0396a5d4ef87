import { DropOff } from './DropOff';
import { Faults } from './Faults';
import { Outside } from './Outside';
import { Packages } from './Packages';
import { SignIn } from './SignIn';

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
    <Faults />
  </>
);
