import { BricolageGrotesque_800ExtraBold } from '@expo-google-fonts/bricolage-grotesque/800ExtraBold';
import { Figtree_900Black } from '@expo-google-fonts/figtree/900Black';
import { type SkTypeface, Skia, loadData } from '@shopify/react-native-skia';

/** Letters for canvases; once there, they stay. */
const faces: { display: SkTypeface | null; body: SkTypeface | null } = { display: null, body: null };

const PATIENCE_MS = 1500;

async function load(name: keyof typeof faces, file: number | string): Promise<void> {
  try {
    faces[name] ??= await loadData(file as never, (data) => Skia.Typeface.MakeFreeTypeFaceFromData(data));
  } catch {
    // The game goes on without words on the glass.
  }
}

/** Those that are there already. */
export const typefaces = (): Readonly<typeof faces> => faces;

/** Answers when all have arrived, or with those that have after a moment. */
export async function loadTypefaces(): Promise<typeof faces> {
  const all = Promise.all([load('display', BricolageGrotesque_800ExtraBold), load('body', Figtree_900Black)]);
  await Promise.race([all, new Promise((done) => setTimeout(done, PATIENCE_MS))]);
  return faces;
}
