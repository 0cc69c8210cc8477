/*
 * Draws the mascot's outline for a post without a reaction of one's own. Over pictures a broad,
 * half-clear dark shape lies under a white line, so that it stands out on bright and dark ones
 * alike.
 */
import Svg from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { MascotGlyph } from '@/art/mascot/MascotIcon';
import { useColors } from '@/ui/theme';

/** No reaction yet; `dark` is for use over pictures. */
export function IdleFlame({ size, dark = false }: { size: number; dark?: boolean }) {
  const { textMuted } = useColors();
  const side = dark ? size + 2 : size;
  return (
    <Svg width={side} height={side} viewBox="-1.75 -1.75 27.5 27.5" {...HIDDEN_ART}>
      {dark && <MascotGlyph stroke="rgba(0,0,0,0.38)" strokeWidth={4} fill="rgba(0,0,0,0.18)" />}
      <MascotGlyph stroke={dark ? '#FFFFFF' : textMuted} strokeWidth={dark ? 2.4 : 2.15} />
    </Svg>
  );
}
