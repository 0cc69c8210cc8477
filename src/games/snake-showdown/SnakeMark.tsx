import { View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { shade } from '../rooms/lobby/gameLook';
import { SS_SKINS } from './arena';

interface SnakeMarkProps {
  skin?: number;
  size?: number;
}

const DISCS = 9;
const disc = (x: number, y: number, r: number, backgroundColor: string) =>
  ({ position: 'absolute', left: x - r, top: y - r, width: 2 * r, height: 2 * r, borderRadius: r, backgroundColor }) as const;

/** A small snake at rest, made of discs. */
export function SnakeMark({ skin = 0, size = 80 }: SnakeMarkProps) {
  const colour = SS_SKINS[skin % SS_SKINS.length]!;
  const light = shade(colour, 0.55);
  return (
    <View {...HIDDEN_ART} style={{ width: size, height: size }}>
      {Array.from({ length: DISCS }, (_, i) => {
        const u = i / (DISCS - 1);
        const x = size * (0.12 + 0.76 * u);
        const y = size * (0.5 + 0.22 * Math.sin(u * 1.6 * Math.PI + 0.4));
        const r = size * 0.13 * (0.6 + 0.4 * u);
        return (
          <View key={i}>
            <View style={disc(x, y, r, i % 3 === 1 ? shade(colour, -0.25) : colour)} />
            <View style={[disc(x - 0.25 * r, y - 0.35 * r, 0.4 * r, light), { opacity: 0.85 }]} />
            {i === DISCS - 1 &&
              [-0.45, 0.45].map((side) => (
                <View key={side}>
                  <View style={disc(x + 0.47 * r, y + side * r, 0.32 * r, '#FFFFFF')} />
                  <View style={disc(x + 0.63 * r, y + side * r, 0.16 * r, '#0B0F1A')} />
                </View>
              ))}
          </View>
        );
      })}
    </View>
  );
}
