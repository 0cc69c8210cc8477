const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  projects: [
    {
      // Plain functions, stores and the local server, on the browser's twins.
      displayName: 'rules',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,server,tools}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': '<rootDir>/tools/jest/esbuildTransform.js' },
      transformIgnorePatterns: ['/node_modules/(?!(react-native-web|hono|@hono)/)'],
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json', 'node'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/timers.ts'],
      moduleNameMapper: { ...alias, '^react-native$': 'react-native-web' },
    },
    {
      displayName: 'screens',
      preset: 'jest-expo/android',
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
      transformIgnorePatterns: ['/node_modules/(?!(react-native-web|hono|@hono)/)'],
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json', 'node'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/journeys.ts'],
      moduleNameMapper: alias,
    },
  ],
};
