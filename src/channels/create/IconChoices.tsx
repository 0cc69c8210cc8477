import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { minTouch, radius } from '@/ui/tokens';
import { GROUP_ICONS } from './groupKinds';

interface IconChoicesProps {
  value: string;
  onChange: (icon: string) => void;
}

const OFFERED: readonly string[] = GROUP_ICONS;

/** The emoji that a group can wear. One that it has from elsewhere stays on offer. */
export function IconChoices({ value, onChange }: IconChoicesProps) {
  const styles = useStyles();
  const [first] = useState(value);
  const icons = OFFERED.includes(first) ? OFFERED : [first, ...OFFERED];
  return (
    <HRail outerStyle={styles.rail} style={styles.icons} accessibilityLabel="Icon of the group">
      {icons.map((emoji) => (
        <Pressable
          key={emoji}
          role="radio"
          aria-label={`Icon ${emoji}`}
          aria-checked={emoji === value}
          onPress={() => {
            haptic.tick();
            onChange(emoji);
          }}
          style={[styles.icon, emoji === value && styles.chosen]}
        >
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
        </Pressable>
      ))}
    </HRail>
  );
}

const useStyles = makeStyles((c) => ({
  rail: { alignSelf: 'stretch', marginHorizontal: -16 },
  icons: { gap: 4, paddingHorizontal: 16 },
  icon: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: 'transparent', borderRadius: radius.md },
  chosen: { borderColor: c.green, backgroundColor: c.greenSoft },
  emoji: { fontSize: 26 },
}));
