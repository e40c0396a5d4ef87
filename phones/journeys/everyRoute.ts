import { withEverything } from '../../e2e/support/withEverything';
import type { Journeys } from '../playPhone';
import { tour } from '../tour';

export const everyRoute: Journeys = ({ test }) => {
  test('every route shows', async ({ start, startSignedIn, sandbox }) => {
    const visitor = start();
    await visitor.find('Continue');
    await tour(visitor, sandbox.url);
    withEverything(sandbox);
    await tour(await startSignedIn(), sandbox.url);
  });
};
