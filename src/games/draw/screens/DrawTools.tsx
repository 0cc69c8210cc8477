import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G as Group, Path, Rect } from 'react-native-svg';
import { G } from '@/games/rooms/lobby/gameLook';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { DRAW_ERASER, DRAW_INK } from '../../ink/segments';

export interface PenChoice {
  color: number;
  width: number;
}

interface DrawToolsProps {
  pen: PenChoice;
  onPen: (pen: PenChoice) => void;
  onUndo: () => void;
  onRedo: () => void;
  onClear: () => void;
  canRedo: boolean;
}

const INK_NAMES = ['Black', 'Red', 'Orange', 'Yellow', 'Green', 'Blue', 'Purple', 'Pink', 'Brown', 'White'];
const WIDTHS = [
  { label: 'S', line: 2 },
  { label: 'M', line: 4 },
  { label: 'L', line: 6.6 },
  { label: 'XL', line: 10 },
];
const EDGE = '#0E1A1F';
const TURN_BACK = 'M9 8H20a8 8 0 1 1-7.6 10.5M9 8l5-5M9 8l5 5';

/** Inks, brushes and second thoughts. */
export const DrawTools = memo(function DrawTools({ pen, onPen, onUndo, onRedo, onClear, canRedo }: DrawToolsProps) {
  const erases = pen.color === DRAW_ERASER;
  return (
    <View style={styles.box}>
      <View style={styles.top}>
        <View role="radiogroup" aria-label="Ink" style={styles.inks}>
          {DRAW_INK.map((ink, color) => (
            <PressScale
              key={ink}
              role="radio"
              aria-label={INK_NAMES[color]}
              aria-checked={color === pen.color}
              feedback="tick"
              onPress={() => onPen({ ...pen, color })}
              style={styles.ink}
            >
              <Pan ink={ink} on={color === pen.color} />
            </PressScale>
          ))}
        </View>
        <PressScale
          role="radio"
          aria-label="Eraser"
          aria-checked={erases}
          feedback="tick"
          onPress={() => onPen({ ...pen, color: DRAW_ERASER })}
          style={[styles.rubber, erases && styles.rubberOn]}
        >
          <Rubber />
        </PressScale>
      </View>
      <View style={styles.row}>
        {WIDTHS.map(({ label, line }, width) => {
          const on = width === pen.width;
          return (
            <Tool key={label} label={`Brush ${label}`} on={on} checked={on} onPress={() => onPen({ ...pen, width })}>
              <Svg width={32} height={20} viewBox="0 0 32 20">
                <Path d="M6 11q5-8 10 0t10 0" fill="none" stroke={on ? EDGE : '#FFFFFF'} strokeWidth={line} strokeLinecap="round" />
              </Svg>
              <Text allowFontScaling={false} style={[styles.size, on && styles.sizeOn]}>
                {label}
              </Text>
            </Tool>
          );
        })}
        <Tool label="Undo" onPress={onUndo}>
          <Turn />
        </Tool>
        <Tool label="Redo" onPress={onRedo} disabled={!canRedo}>
          <Turn mirrored />
        </Tool>
        <Tool label="Clear the canvas" onPress={onClear}>
          <Svg width={28} height={28} viewBox="0 0 28 28">
            <Path d="M5 8H23M11 8V4h6v4M7.5 8l1.2 16h10.6L20.5 8M12 12.5v7M16 12.5v7" {...LINE} />
          </Svg>
        </Tool>
      </View>
    </View>
  );
});

const LINE = { fill: 'none', stroke: '#FFFFFF', strokeWidth: 2.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Turn = ({ mirrored = false }: { mirrored?: boolean }) => (
  <Svg width={28} height={28} viewBox="0 0 28 28">
    <Group transform={mirrored ? 'translate(28 0) scale(-1 1)' : undefined}>
      <Path d={TURN_BACK} {...LINE} />
    </Group>
  </Svg>
);

interface ToolProps {
  label: string;
  onPress: () => void;
  on?: boolean;
  /** For one of several. */
  checked?: boolean;
  disabled?: boolean;
  children: ReactNode;
}

const Tool = ({ label, onPress, on = false, checked, disabled = false, children }: ToolProps) => (
  <PressScale
    role={checked === undefined ? 'button' : 'radio'}
    aria-label={label}
    aria-checked={checked}
    aria-disabled={disabled}
    disabled={disabled}
    feedback={checked === undefined ? 'none' : 'tick'}
    onPress={onPress}
    style={[styles.tool, on && styles.toolOn, disabled && styles.off]}
  >
    {children}
  </PressScale>
);

/** An enamel pan of ink. */
const Pan = ({ ink, on }: { ink: string; on: boolean }) => (
  <Svg width={36} height={36} viewBox="0 0 36 36">
    {on && <Circle cx={18} cy={18} r={17.5} fill="#FFFFFF" />}
    <Circle cx={18.8} cy={on ? 19.5 : 20} r={on ? 15 : 13.5} fill={EDGE} />
    <Circle cx={18} cy={18} r={on ? 15 : 13.5} fill="#E9F0F4" stroke={EDGE} strokeWidth={2} />
    <Circle cx={18} cy={18} r={on ? 11.4 : 10} fill={ink} stroke={EDGE} strokeWidth={1.6} />
    <Path d="M11.5 17q.7-5 6-5.6" fill="none" stroke={ink === '#FFFFFF' ? '#C4D0D8' : '#FFFFFF'} strokeWidth={2} strokeLinecap="round" opacity={0.85} />
  </Svg>
);

const Rubber = () => (
  <Svg width={54} height={40} viewBox="0 0 54 40">
    <Group transform="rotate(-16 27 20)">
      <Rect x={5} y={12} width={44} height={21} rx={6} fill={EDGE} />
      <Rect x={5} y={9} width={44} height={21} rx={6} fill="#FFFFFF" stroke={EDGE} strokeWidth={2.6} />
      <Path d="M31 9H43a6 6 0 0 1 6 6V24a6 6 0 0 1-6 6H31Z" fill="#2493F2" stroke={EDGE} strokeWidth={2.6} />
      <Path d="M35.5 11V28.5" stroke="#FFC21A" strokeWidth={3.2} />
    </Group>
  </Svg>
);

const styles = StyleSheet.create({
  box: { gap: 6, paddingHorizontal: 8, paddingBottom: 6 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  inks: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  ink: { width: '20%', height: 40, alignItems: 'center', justifyContent: 'center' },
  rubber: { width: 72, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 38 },
  rubberOn: { backgroundColor: 'rgba(255,255,255,0.24)' },
  row: { flexDirection: 'row', gap: 5 },
  tool: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: G.raised },
  toolOn: { backgroundColor: '#FFFFFF' },
  off: { opacity: 0.4 },
  size: { marginTop: -2, fontFamily: F.black, fontSize: 10.5, lineHeight: 13, color: 'rgba(255,255,255,0.75)' },
  sizeOn: { color: EDGE },
});
