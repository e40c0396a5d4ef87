import { newEntry } from '#sandbox/ledger';
import { giveEverything } from '../../e2e/support/giveEverything';
import { screenOf, type Journeys } from '../simulatedPhone';
import { tour } from '../tour';

const SIZES = [
  [390, 844],
  [320, 568],
];

export const everyRoute: Journeys = ({ platform, test }) => {
  for (const [width, height] of SIZES) {
    test(`every route shows, and can be read and pressed, on ${width} × ${height}`, async (simulated) => {
      const { start, startSignedIn, sandbox } = simulated;
      const screen = screenOf(platform, width, height);
      const walk = (app: ReturnType<typeof start>) =>
        tour(app, sandbox.url, {
          look(route) {
            app.lookAround(`${route}: `);
            const nameless = app.reader.stops().filter(({ name }) => !name);
            for (const { view } of nameless) app.unusable.add(`${route}: a ${view.viewName} has no name to be read by`);
          },
        });
      const visitor = start({ screen });
      await visitor.find('Continue');
      await walk(visitor);
      const { id } = giveEverything(sandbox);
      sandbox.state.history.push(newEntry(id, 'lottery', { points: 1_000_000 })); // a balance that needs room
      await walk(await startSignedIn({ screen }));
    });
  }
};
