/*
 * Draws a still cricket ground in whatever height the page has left over. The outer view measures
 * itself, and the drawing appears only once that height reaches LEAST. The component takes no
 * props and is memoised, so new scores and calls around it don't draw the crowd again.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { radius } from '@/ui/tokens';

const LEAST = 84;
/**
 * Spread before strokeWidth where a thicker line is wanted, since the later prop wins.
 */
const INK = { stroke: '#0E1A1F', strokeWidth: 3, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
const SHIRTS = ['#FF9600', '#1CB0F6', '#FFC93C', '#E83E8C', '#FFFFFF', '#CE82FF', '#FF6B5E'];
/**
 * Three rows of 34 seats, worked out once, with every second row shifted by half a seat. For i =
 * 35 that is row 1, seat 1: x = 4 + 12 + 6 = 22, y = 81 and shirt (5 + 3) % 7 = 1.
 */
const CROWD = Array.from({ length: 3 * 34 }, (_, i) => {
  const [row, seat] = [Math.floor(i / 34), i % 34];
  return { x: 4 + 12 * seat + 6 * (row % 2), y: 66 + 15 * row, shirt: SHIRTS[(seat * 5 + row * 3) % SHIRTS.length]! };
});

/** The ground under its lights, where a tall phone has room for it. It stands still: a ball in it would be waited for. */
export const CricketGround = memo(function CricketGround() {
  // Stays 0 until the first layout. The view is rendered even without a drawing, as its own layout
  // is what reports the height.
  const [height, setHeight] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.room} {...HIDDEN_ART}>
      {height >= LEAST && (
        <Svg width="100%" height="100%" viewBox="0 0 400 270" preserveAspectRatio="xMidYMax slice" style={StyleSheet.absoluteFill}>
          <Rect y={-200} width={400} height={470} fill="#16294A" />
          {[64, 336].map((x) => (
            <G key={x}>
              <Path d={`M${x} 50V22`} {...INK} strokeWidth={6} />
              <Rect x={x - 24} y={2} width={48} height={22} rx={5} fill="#31475F" {...INK} />
              {[-14, 0, 14].map((dx) => (
                <Circle key={dx} cx={x + dx} cy={13} r={5} fill="#FFF3C4" />
              ))}
            </G>
          ))}
          <Path d="M-6 52H406V130H-6Z" fill="#263E63" {...INK} />
          {CROWD.map(({ x, y, shirt }) => (
            <G key={`${x} ${y}`}>
              <Circle cx={x} cy={y - 6} r={3.4} fill="#8A5A3C" />
              <Path d={`M${x - 5} ${y + 5}Q${x - 5} ${y - 3} ${x} ${y - 3}Q${x + 5} ${y - 3} ${x + 5} ${y + 5}Z`} fill={shirt} />
            </G>
          ))}
          <Path d="M-6 110H406V300H-6Z" fill="#3E9A3A" {...INK} />
          <Path d="M40 110H96L10 270H-90ZM152 110H200L190 270H90ZM248 110H304L390 270H290ZM360 110H410V190Z" fill="#4DB046" />
          <Ellipse cx={200} cy={250} rx={270} ry={122} fill="none" stroke="#FFFFFF" strokeWidth={4} strokeDasharray="16 8" />
          <Path d="M172 140H228L268 274H132Z" fill="#E2BE86" {...INK} />
          <Path d="M160 168H240M146 236H254" stroke="#FFFFFF" strokeWidth={3.5} />
          {[188, 200, 212].map((x) => (
            <Rect key={x} x={x - 3.5} y={176} width={7} height={52} rx={3} fill="#FFD86B" {...INK} />
          ))}
          <Path d="M186 175H199M201 175H214" {...INK} strokeWidth={6} />
        </Svg>
      )}
    </View>
  );
});

/**
 * With a basis of 0 the view takes only spare height, and the drawing, being absolutely placed,
 * can't influence the measurement that decides whether it is shown.
 */
const styles = StyleSheet.create({
  room: { flexGrow: 1, flexBasis: 0, maxHeight: 330, overflow: 'hidden', borderRadius: radius.lg },
});
