/** Makes the bundles that the tests of both systems share. */
import { bundleApp, TESTED } from './bundleApp';
import { SYSTEMS } from './simulatedPhone';

void Promise.all(SYSTEMS.map((platform) => bundleApp(platform, TESTED[platform]))).then(() => process.exit());
