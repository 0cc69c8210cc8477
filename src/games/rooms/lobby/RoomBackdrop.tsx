import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, RadialGradient, Rect, Stop } from 'react-native-svg';
import { G } from './gameLook';

/** Its colour at the top, for what scrolls under the status bar. */
export const LOBBY_SCRIM = '#2A3557';

/** A dark page under one lamp, which takes a colour of the game. */
export function RoomBackdrop({ lamp = '#3F4A7A' }: { lamp?: string }) {
  const id = useId().replace(/\W/g, '');
  return (
    <View aria-hidden style={styles.layer}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={`${id}page`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={G.bgTop} />
            <Stop offset="1" stopColor={G.bgBottom} />
          </LinearGradient>
          <RadialGradient id={`${id}lamp`} cx="0.5" cy="0.5" r="0.5">
            <Stop offset="0" stopColor={lamp} />
            <Stop offset="0.72" stopColor={lamp} stopOpacity="0" />
          </RadialGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id}page)`} />
        <Rect x="-82%" y="-34%" width="240%" height="120%" fill={`url(#${id}lamp)`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: G.bgBottom, pointerEvents: 'none' },
});
