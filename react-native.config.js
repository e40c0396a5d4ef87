/* global __dirname */
const { existsSync } = require('node:fs');
const path = require('node:path');

const hasFirebase = existsSync(path.join(__dirname, 'ios/Tobrin/GoogleService-Info.plist'));

/** The second crash service's build step on iOS fails without Firebase's file. */
module.exports = {
  dependencies: hasFirebase
    ? {}
    : { '@react-native-firebase/crashlytics': { platforms: { ios: { scriptPhases: [] } } } },
};
