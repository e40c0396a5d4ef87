import { CodeGenerator, withAppDelegate, type ConfigPlugin } from 'expo/config-plugins';

const SESSION_WITHOUT_CACHE = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.urlCache = nil
      configuration.httpCookieAcceptPolicy = .always
      return configuration
    }`;

/** iOS would keep requests and answers of `fetch` on the disk, tokens included. Pictures keep their own cache. */
const withoutFetchCache: ConfigPlugin = (config) =>
  withAppDelegate(config, (file) => {
    file.modResults.contents = CodeGenerator.mergeContents({
      src: file.modResults.contents,
      newSrc: SESSION_WITHOUT_CACHE,
      anchor: /= ReactNativeDelegate\(\)/,
      offset: 0,
      tag: 'fetch-cache',
      comment: '//',
    }).contents;
    return file;
  });

export default withoutFetchCache;
