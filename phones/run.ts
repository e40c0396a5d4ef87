/** `npm run phone -- android "coupon"`: runs the journeys with this in their names. Without a system, on both. */
import { before, describe } from 'node:test';
import { exitWith } from '../tools/project.mjs';
import { bundleApp, type BundledApp } from './bundleApp';
import { journeys } from './journeys';
import { SYSTEMS, testOn } from './simulatedPhone';

const words = process.argv.slice(2);
const systems = SYSTEMS.filter((system) => words.includes(system));
const wanted = words.filter((word) => !SYSTEMS.some((system) => system === word)).join(' ');
let isFound = false;

for (const platform of systems.length ? systems : SYSTEMS) {
  describe(platform, () => {
    let app: BundledApp;
    before(async () => {
      ({ app } = await bundleApp(platform));
    });
    const testHere = testOn(platform, () => app);
    for (const journey of journeys) {
      journey({
        platform,
        test(name, walk) {
          if (!new RegExp(wanted, 'i').test(name)) return;
          isFound = true;
          testHere(name, walk);
        },
      });
    }
  });
}
if (!isFound) exitWith(`No journey has "${wanted}" in its name.`);
