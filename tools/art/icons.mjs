/**
 * Contact sheets of every icon family, light and dark, at 16, 24 and 48 points:
 *   node tools/art/icons.mjs [family …]
 * They land in .local/icons.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import { build } from 'esbuild';

const root = path.resolve(import.meta.dirname, '../..');
const out = path.join(root, '.local/icons');
mkdirSync(out, { recursive: true });

const bundle = path.join(out, 'sheets.mjs');
await build({
  entryPoints: [path.join(import.meta.dirname, 'iconSheets.tsx')],
  outfile: bundle,
  bundle: true,
  platform: 'node',
  format: 'esm',
  jsx: 'automatic',
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
  alias: { '@': path.join(root, 'src'), 'react-native': 'react-native-web' },
  banner: { js: "import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);" },
  define: { 'process.env.NODE_ENV': '"production"', __DEV__: 'false' },
  logLevel: 'error',
  plugins: [
    {
      // The sheets name every colour, so the live theme and its navigation stay out; icons load no pictures and play no sound.
      name: 'stand-ins',
      setup(b) {
        b.onResolve({ filter: /^@\/ui\/theme$|assets-registry|NativeSvgSoundModule/ }, ({ path: name }) => ({ path: name, namespace: 'stand-in' }));
        b.onLoad({ filter: /.*/, namespace: 'stand-in' }, () => ({ contents: "export const useColors = () => ({ text: '#0E1A1F' }); export const getAssetByID = () => null;" }));
      },
    },
  ],
});

const { SHEETS } = await import(pathToFileURL(bundle).href);
const wanted = process.argv.slice(2);
const font = path.join(root, 'node_modules/@expo-google-fonts/figtree/500Medium/Figtree_500Medium.ttf');
for (const [name, sheet] of Object.entries(SHEETS)) {
  if (wanted.length && !wanted.includes(name)) continue;
  const png = new Resvg(sheet(), { font: { fontFiles: [font], loadSystemFonts: false, defaultFontFamily: 'Figtree' }, fitTo: { mode: 'zoom', value: 2 } }).render().asPng();
  writeFileSync(path.join(out, `${name}.png`), png);
  console.log(path.join('.local/icons', `${name}.png`));
}
