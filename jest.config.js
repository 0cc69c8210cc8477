/**
 * Splits the tests into three Jest projects by folder and extension. `.test.ts` files under src,
 * server and tools run in Node, `.test.tsx` files under src run on Expo's Android preset, and
 * those under e2e run in Node with a setup file of their own. The Node projects share an esbuild
 * transform, while the screens keep the preset's Babel with one caller flag added.
 */
const expo = require('jest-expo/android/jest-preset');

/**
 * Also the key under which the preset keeps its script transform; spelled otherwise, the lookup
 * gives undefined and the destructuring throws.
 */
const SCRIPTS = '\\.[jt]sx?$';
const [babel, options] = expo.transform[SCRIPTS];
/** As on a phone: what the React compiler makes of a component may fail where its source would not. */
const compiled = [babel, { ...options, caller: { ...options.caller, supportsReactCompiler: true } }];

/**
 * `@/ui/textScale` becomes `<rootDir>/src/ui/textScale`.
 */
const alias = {
  '^@/(.*)$': '<rootDir>/src/$1',
  '^three$': '<rootDir>/node_modules/three/build/three.module.js',
};

module.exports = {
  projects: [
    {
      // Plain functions, stores and the local server, on the browser's twins.
      displayName: 'rules',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,server,tools}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': '<rootDir>/tools/jest/esbuildTransform.js' },
      transformIgnorePatterns: ['/node_modules/(?!(react-native-web|hono|@hono|three|@react-three)/)'],
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json', 'node'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/timers.ts'],
      moduleNameMapper: { ...alias, '^react-native$': 'react-native-web' },
    },
    {
      displayName: 'screens',
      preset: 'jest-expo/android',
      transform: { ...expo.transform, [SCRIPTS]: compiled },
      // three.js comes as modules only.
      transformIgnorePatterns: expo.transformIgnorePatterns.map((pattern) => pattern.replace('(?!(', '(?!(three/|@react-three/|')),
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      setupFiles: ['react-native-gesture-handler/jestSetup.js'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/timers.ts', '<rootDir>/tools/jest/screens.ts'],
      moduleNameMapper: alias,
    },
    {
      displayName: 'e2e',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/e2e/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': '<rootDir>/tools/jest/esbuildTransform.js' },
      transformIgnorePatterns: ['/node_modules/(?!(react-native-web|hono|@hono|three|@react-three)/)'],
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json', 'node'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/journeys.ts'],
      moduleNameMapper: alias,
    },
  ],
};
