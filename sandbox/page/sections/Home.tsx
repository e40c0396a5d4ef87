import { onboardingCampaign } from '../../seed/onboardingCampaign';
import { collectorUser, newcomerUser, veteranUser, type User } from '../../seed/users';
import { Section } from '../parts/Section';
import { phone } from '../phone';
import { steer } from '../service';

const STAGES = [
  { name: 'A brand-new user', user: newcomerUser },
  { name: 'A user with a full bag', user: collectorUser },
  { name: 'An old hand', user: veteranUser },
];

function fillIn({ email, password }: User) {
  if (email === collectorUser.email) void steer('fillBag', { email });
  phone.send('login', { email, password });
}

export const Home = () => (
  <Section
    title="Home screen and friends"
    hint="Sign out, press “Fill in” and go to “Log in”. An invitation that you share shows under “The world outside”; who registers with it gets Coins, and so do you."
  >
    <div className="card">
      {STAGES.map(({ name, user }) => (
        <div key={name} className="row">
          {name}
          <button className="quiet" aria-label={`Fill in ${user.fullname}`} onClick={() => fillIn(user)}>
            Fill in
          </button>
        </div>
      ))}
      <div className="row">
        Pages that greet the next account you create
        <button className="quiet" onClick={() => phone.send('contentCards', onboardingCampaign(location.origin))}>
          Send the campaign
        </button>
      </div>
    </div>
  </Section>
);
