import { withGradleProperties, withPlugins, withProjectBuildGradle, type ConfigPlugin } from 'expo/config-plugins';

/** With the template's figures the check of a release build runs out of memory. */
const MEMORY = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';

const withMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (file) => {
    const others = file.modResults.filter((item) => item.type !== 'property' || item.key !== 'org.gradle.jvmargs');
    file.modResults = [...others, { type: 'property', key: 'org.gradle.jvmargs', value: MEMORY }];
    return file;
  });

const VERSIONS = [
  // Its package takes the newest one of each day.
  "ext.facebookSdkVersion = '18.1.3'",
  // Firebase's package asks for one that breaks an obfuscated build. From 22 on, the sign-in is gone.
  "ext.googlePlayServicesAuthVersion = '21.5.1'",
];

const withVersions: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (file) => {
    const missing = VERSIONS.filter((version) => !file.modResults.contents.includes(version));
    file.modResults.contents += missing.map((version) => `\n${version}\n`).join('');
    return file;
  });

const withGradleSettings: ConfigPlugin = (config) => withPlugins(config, [withMemory, withVersions]);

export default withGradleSettings;
