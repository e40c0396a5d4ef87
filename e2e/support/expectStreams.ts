import { expect } from '@playwright/test';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';

/** So many of the demo user's pages hear at once of what the service does. */
export const expectStreams = (sandbox: RunningSandbox, count: number) =>
  expect.poll(() => updateStreams(sandbox).countOf(demoUser), { timeout: 20_000 }).toBe(count);
