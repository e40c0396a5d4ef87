import { Copyable } from '../parts/Copyable';
import { LinkedText } from '../parts/LinkedText';
import { Section } from '../parts/Section';
import { useOverview } from '../service';

export function SignUp() {
  const { referral } = useOverview();
  return (
    <Section
      title="Create an account"
      hint="Any e-mail address will do. Google, Facebook and Apple offer accounts of the sandbox. The code and the link for a lost password arrive under “The world outside”."
    >
      <div className="card">
        <p>
          A friend’s referral code <Copyable text={referral.code} />
        </p>
        <p>
          As a link: <LinkedText text={referral.link} />
        </p>
      </div>
    </Section>
  );
}
