import { withPodfileProperties, type ConfigPlugin } from 'expo/config-plugins';

/**
 * The camera's package would send an iPhone's pictures through a second reader, too. That one heats the phone, can end the
 * app at a damaged PDF417 code, and gives Code 39 and Codabar names that nobody knows. Its own option takes Android's away.
 */
const withSystemCodeReader: ConfigPlugin = (config) =>
  withPodfileProperties(config, (file) => {
    file.modResults['expo.camera.barcode-scanner-enabled'] = 'false';
    return file;
  });

export default withSystemCodeReader;
