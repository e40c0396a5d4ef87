import { withAppDelegate, type ConfigPlugin } from 'expo/config-plugins';
import { insertCode } from './insertCode';

const SESSION_WITHOUT_CACHE = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.urlCache = nil
      configuration.httpCookieAcceptPolicy = .always
      return configuration
    }`;

/** iOS would keep requests and answers of `fetch` on the disk, tokens included. Pictures keep their own cache. */
const withoutFetchCache: ConfigPlugin = (config) =>
  withAppDelegate(config, (file) =>
    insertCode(file, 'fetch-cache', SESSION_WITHOUT_CACHE, 'before', /= ReactNativeDelegate\(\)/),
  );

export default withoutFetchCache;
