import { AndroidConfig, withAndroidManifest, withInfoPlist, type ConfigPlugin } from 'expo/config-plugins';

const ON_ANDROID: Record<string, string | undefined> = { US: 'us', EU: 'eu', AU: 'aus' };

/** The chat looks for the company's account in the US unless it is told of another region, and is refused there. */
const withChatRegion: ConfigPlugin<{ region: string }> = (config, { region }) => {
  config = withInfoPlist(config, (plist) => {
    plist.modResults.IntercomRegion = region;
    return plist;
  });
  return withAndroidManifest(config, (manifest) => {
    const { addMetaDataItemToMainApplication: add, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const value = `@integer/intercom_server_region_${ON_ANDROID[region]}`;
    add(getMainApplicationOrThrow(manifest.modResults), 'io.intercom.android.sdk.server.region', value);
    return manifest;
  });
};

export default withChatRegion;
