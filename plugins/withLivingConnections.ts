import { withMainApplication, type ConfigPlugin } from 'expo/config-plugins';
import { insertCode } from './insertCode';

const IMPORTS = `import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit`;

const CLIENT = `    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .connectTimeout(8, TimeUnit.SECONDS)
        .pingInterval(30, TimeUnit.SECONDS)
        .build()
    })`;

/**
 * On Android, `fetch` has no time limits of its own. A connection that has died in silence, as after a change of
 * networks, would serve every later request until the app is ended: pings find it out. And where a network's IPv6 is
 * broken, no request would ever come to the service's other address. gRPC's calls have to get there within ten seconds.
 *
 * An answer to a ping waits behind all that is on its way. On a slow network, shorter pauses would cut off whatever takes
 * longer: a photo, or a list's pictures.
 *
 * It has no cache: PDFs come by it, too, and are not to stay on the phone. An iPhone's `fetch` has none either.
 */
const withLivingConnections: ConfigPlugin = (config) =>
  withMainApplication(config, (file) => {
    insertCode(file, 'living-connections-import', IMPORTS, 'after', /^import android\.app\.Application$/);
    return insertCode(file, 'living-connections', CLIENT, 'after', /super\.onCreate\(\)/);
  });

export default withLivingConnections;
