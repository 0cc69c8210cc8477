import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { BarFade } from '@/ui/BarFade';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { radius, slopFor, typo } from '@/ui/tokens';
import { STARTERS } from './postKinds';
import { putText, type WritingStore } from './writing';

const HEIGHT = 38;

/** Openings to write on from, as long as nothing is written. */
export function StarterRail({ writing }: { writing: WritingStore }) {
  const styles = useStyles();
  const offered = useStore(writing, ({ text, kind }) => text === '' && kind !== 'poll');
  if (!offered) return null;
  return (
    <View>
      <BarFade side="above" />
      <HRail style={styles.rail} accessibilityLabel="Ways to start">
        {STARTERS.map((starter) => (
          <PressScale
            key={starter}
            feedback="tick"
            hitSlop={slopFor(HEIGHT)}
            onPress={() => putText(writing, starter, starter.length)}
            style={styles.chip}
          >
            <Text {...dense} style={styles.label}>
              {starter.split('\n')[0]!.trim()}
            </Text>
          </PressScale>
        ))}
      </HRail>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  rail: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  chip: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: c.borderStrong,
    backgroundColor: c.bg,
  },
  label: { ...typo.captionStrong, color: c.textBody },
}));
