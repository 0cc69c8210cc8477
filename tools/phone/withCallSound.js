const { withMainApplication } = require('expo/config-plugins');

const SETUP = 'com.livekit.reactnative.LiveKitReactNative.setup(this)';
const START = /super\.onCreate\(\)\n/;

/** The library that carries calls wants its sound device made as the app starts; without it the first call ends the app. */
module.exports = (config) =>
  withMainApplication(config, ({ modResults, ...rest }) => {
    const { contents } = modResults;
    if (!START.test(contents)) throw new Error('MainApplication has no onCreate in which calls could be set up.');
    const ready = contents.includes(SETUP) ? contents : contents.replace(START, (start) => `${start}    ${SETUP}\n`);
    return { ...rest, modResults: { ...modResults, contents: ready } };
  });
