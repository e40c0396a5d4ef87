import { withGradleProperties, withPlugins, withProjectBuildGradle, type ConfigPlugin } from 'expo/config-plugins';

/** With the template's figures the check of a release build runs out of memory. */
const MEMORY = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';

const withMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (file) => {
    const others = file.modResults.filter((item) => item.type !== 'property' || item.key !== 'org.gradle.jvmargs');
    file.modResults = [...others, { type: 'property', key: 'org.gradle.jvmargs', value: MEMORY }];
    return file;
  });

/** Its package takes the newest one of each day. */
const FACEBOOK_VERSION = "ext.facebookSdkVersion = '18.1.3'";

const withFacebookVersion: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (file) => {
    const { contents } = file.modResults;
    if (!contents.includes(FACEBOOK_VERSION)) file.modResults.contents = `${contents}\n${FACEBOOK_VERSION}\n`;
    return file;
  });

const withGradleSettings: ConfigPlugin = (config) => withPlugins(config, [withMemory, withFacebookVersion]);

export default withGradleSettings;
