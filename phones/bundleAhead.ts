/** Makes the bundles that the tests of both systems share. */
import { bundleApp, TESTED_CHANNELS } from './bundleApp';
import { SYSTEMS } from './simulatedPhone';

void Promise.all(SYSTEMS.map((platform) => bundleApp(platform, TESTED_CHANNELS[platform]))).then(() => process.exit());
