import { useEffect, useRef, useState, type ReactNode } from 'react';
import type { Outgoing } from '#/platform/shared/pageMessages';
import type { Overview } from '../../overview';
import { useValue } from '../createValue';
import { Copyable } from '../parts/Copyable';
import { LinkedText } from '../parts/LinkedText';
import { Section } from '../parts/Section';
import { useIsNarrow } from '../parts/useIsNarrow';
import { isAppInFront, phone } from '../phone';
import { steer, useOverview } from '../service';

type Line = { title: string; body: ReactNode };

function describe(outgoing: Outgoing, { articles }: Overview): Line {
  switch (outgoing.kind) {
    case 'share':
      return {
        title: 'Shared',
        body: (
          <>
            <LinkedText text={outgoing.text} />
            {outgoing.picture && <img className="shared-picture" src={outgoing.picture} alt="The shared picture" />}
          </>
        ),
      };
    case 'link':
      return { title: 'Link opened', body: outgoing.url };
    case 'store':
      return { title: 'App store opened', body: outgoing.url };
    case 'article':
      return { title: 'Help article opened', body: articles[outgoing.id] ?? outgoing.id };
    case 'chat':
      return { title: 'Support', body: outgoing.text };
  }
}

/** Brings what has just arrived into view, on a narrow screen as soon as the page is in front. */
function useArrivals(latest = '') {
  const list = useRef<HTMLOListElement>(null);
  const seen = useRef(latest);
  const isApp = useValue(isAppInFront);
  const isCovered = useIsNarrow() && isApp;
  useEffect(() => {
    if (isCovered || latest <= seen.current) return;
    seen.current = latest;
    list.current?.firstElementChild?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  }, [latest, isCovered]);
  return list;
}

/** What the service and the phone have sent, newest first. */
export function Outbox() {
  const overview = useOverview();
  const [fromPhone, setFromPhone] = useState<(Outgoing & { sentAt: string })[]>([]);
  useEffect(
    () =>
      phone.hear('outgoing', (one) => setFromPhone((all) => [...all, { ...one, sentAt: new Date().toISOString() }])),
    [],
  );

  const lines: (Line & { sentAt: string })[] = [
    ...overview.messages.map(({ to, purpose, code, link, isExpired, sentAt }) => ({
      sentAt,
      title: `${to.includes('@') ? 'E-mail' : 'SMS'} to ${to}`,
      body: (
        <>
          {purpose}: <Copyable text={code} /> {link && <LinkedText text={link} />}{' '}
          <button className="quiet" disabled={isExpired} onClick={() => steer('expireCodes')}>
            {isExpired ? 'Expired' : 'Let it expire'}
          </button>
        </>
      ),
    })),
    ...overview.pushes.map(({ title, text, link = '', sentAt }) => ({
      sentAt,
      title: `Push: ${title}`,
      body: <LinkedText text={`${text} ${link}`} />,
    })),
    ...fromPhone.map((one) => ({ sentAt: one.sentAt, ...describe(one, overview) })),
  ].sort((one, other) => other.sentAt.localeCompare(one.sentAt));

  const list = useArrivals(lines[0]?.sentAt);

  return (
    <Section title="The world outside" hint="What the phone and the service have sent.">
      {lines.length ? (
        <ol ref={list} className="lines card" tabIndex={0} aria-label="Sent, newest first">
          {lines.map(({ title, body, sentAt }, index) => (
            <li key={lines.length - index}>
              <time dateTime={sentAt}>{new Date(sentAt).toLocaleTimeString([], { timeStyle: 'short' })}</time>
              <h3>{title}</h3>
              <div>{body}</div>
            </li>
          ))}
        </ol>
      ) : (
        <p className="empty">No codes by e-mail or SMS, shared links, help articles or pushes yet.</p>
      )}
    </Section>
  );
}
