import { useEffect, useState } from 'react';
import { Copyable } from '../parts/Copyable';
import { Section } from '../parts/Section';
import { phone } from '../phone';
import { useOverview } from '../service';

const HINTS = {
  none: 'Press “Fill in”, then log in with the app.',
  waiting: 'Now go on to “Log in” or “Use another account”, then “Continue with email”.',
  filled: 'The form is filled in for you. After a logout, press “Fill in” again.',
};

export function SignIn() {
  const { logins } = useOverview();
  const [stage, setStage] = useState<keyof typeof HINTS>('none');
  useEffect(() => phone.hear('loginFilled', () => setStage('filled')), []);

  function fillIn(email: string, password: string) {
    setStage('waiting');
    phone.send('login', { email, password });
  }

  return (
    <Section title="Sign in" hint={HINTS[stage]}>
      {logins.map(({ name, email, password }) => (
        <div key={email} className="card row">
          <div className="login">
            <p>
              Email <Copyable text={email} />
            </p>
            <p>
              Password <Copyable text={password} />
            </p>
          </div>
          <button className="primary" aria-label={`Fill in ${name}`} onClick={() => fillIn(email, password)}>
            Fill in
          </button>
        </div>
      ))}
      <p>For a second user at the same time, open this page in a private window.</p>
    </Section>
  );
}
