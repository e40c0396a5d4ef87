import { openInApp } from '../links';
import { Section } from '../parts/Section';

export const ShoppingLists = () => (
  <Section
    title="Shopping lists"
    hint="The list button on a package’s card puts it on your newest list. Join “Weekend” under “Invitations”, and drag a list down to see what others have changed."
  >
    <div className="card row">
      Your lists
      <button className="quiet" onClick={() => openInApp('gettobrin://shopping-lists-view')}>
        Open the shopping lists
      </button>
    </div>
  </Section>
);
