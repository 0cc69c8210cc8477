/** A browser has no second thread for worklets, so their source isn't written into its bundle once more. */
const forBrowsers = [
  // Presets run from the last to the first, and worklets are made of what the others leave.
  { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] },
  ['babel-preset-expo', { worklets: false, reanimated: false }],
];

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return { presets: isBrowser ? forBrowsers : ['babel-preset-expo'] };
};
