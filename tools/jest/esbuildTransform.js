/**
 * Compiles sources for Jest with esbuild; dynamic imports become require calls, which Jest can
 * mock.
 */
const { transformSync } = require('esbuild');

module.exports = {
  process: (source, filename) =>
    transformSync(source, {
      loader: filename.endsWith('x') ? 'tsx' : 'ts',
      format: 'cjs',
      target: 'node22',
      jsx: 'automatic',
      supported: { 'dynamic-import': false },
      sourcemap: 'inline',
      sourcefile: filename,
    }),
};
