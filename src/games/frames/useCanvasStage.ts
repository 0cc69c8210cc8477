import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type GlassFonts, makeFonts } from './gfx';
import { loadTypefaces, typefaces } from './typefaces';

/** How large a game's canvas is, and the letters for its glass: undefined while one waits for them, null when they don't come. */
export function useCanvasStage() {
  const { top } = useSafeAreaInsets();
  // Loaded behind the intro as a rule; a round that began without them waits a moment.
  const [fonts, setFonts] = useState<GlassFonts | null | undefined>(() => makeFonts(typefaces().display, typefaces().body) ?? undefined);
  const [size, setSize] = useState({ width: 0, height: 0 });
  useEffect(() => {
    let gone = false;
    void loadTypefaces().then(({ display, body }) => !gone && setFonts((old) => old ?? makeFonts(display, body)));
    return () => {
      gone = true;
    };
  }, []);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize((old) => (Math.abs(old.width - layout.width) < 1 && Math.abs(old.height - layout.height) < 1 ? old : { width: layout.width, height: layout.height }));
  return { top, fonts, size, measure };
}
