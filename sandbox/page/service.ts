import type { Overview } from '../overview';
import type { Sandbox } from '../sandbox';
import { createValue, useValue } from './createValue';

type Steering = Sandbox['steer'];

const POLL_MS = 1500;

const overview = createValue<Overview | undefined>(undefined);

async function refresh() {
  const answer = await fetch('/sandbox/overview');
  overview.set(((await answer.json()) as { result: Overview }).result);
}

/** Resolves with the first answer. A sandbox that has stopped leaves the last one standing. */
export async function watchOverview() {
  await refresh();
  setInterval(() => document.hidden || refresh().catch(() => undefined), POLL_MS);
}

/** What the service tells the page, kept up to date. */
export const useOverview = () => useValue(overview)!;

/** Calls one of the sandbox's steering functions. */
export async function steer<Name extends keyof Steering>(name: Name, ...[argument]: Parameters<Steering[Name]>) {
  const body = argument !== undefined && {
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(argument),
  };
  await fetch(`/sandbox/${name}`, { method: 'POST', ...body });
  await refresh();
}
