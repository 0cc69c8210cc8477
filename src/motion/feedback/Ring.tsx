/*
 * Draws a ring that widens and fades once for each change of the trigger. The play counter is the
 * key of the layer, so every play mounts a new flight, and the path alone sets scale and opacity.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { EffectLayer } from '../EffectLayer';
import { Flight, type FlightPath, flightPoint } from '../Flight';
import { usePlays } from '../usePlays';

interface RingProps {
  /** Each change draws one. */
  trigger: unknown;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Fast at first, then slowing: halfway through the time t is 0.875, so the scale is 1.625 of its
 * way from 0.4 to 1.8 and the opacity about 0.11.
 */
const growing: FlightPath = (time) => {
  const t = 1 - (1 - time) ** 3;
  return flightPoint({ scale: 0.4 + 1.4 * t, opacity: 0.9 * (1 - t) });
};

/** A ring that grows out of the middle of its parent; none in calm mode. */
export function Ring({ trigger, color = C.yellow, size = 80, style }: RingProps) {
  const calm = useCalm();
  const plays = usePlays(trigger);
  if (calm || plays === 0) return null;
  return (
    <EffectLayer key={plays} style={style}>
      <Flight centred path={growing} duration={420}>
        <View style={{ width: size, height: size, borderRadius: size / 2, borderWidth: 4, borderColor: color }} />
      </Flight>
    </EffectLayer>
  );
}
