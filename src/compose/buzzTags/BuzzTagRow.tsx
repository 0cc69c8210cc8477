import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { BuzzArt } from '@/buzz/BuzzArt';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import type { TaggedBuzz } from './useComposerBuzz';

interface BuzzTagRowProps {
  tagged: readonly TaggedBuzz[];
  onRemove: (id: string) => void;
}

const arriving = FadeIn.duration(140);
const leaving = FadeOut.duration(100);

/** The Buzz pages that go out with the post. */
export function BuzzTagRow({ tagged, onRemove }: BuzzTagRowProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  if (tagged.length === 0) return null;
  const remove = (id: string) => {
    haptic.tick();
    onRemove(id);
  };
  return (
    <View aria-label={`Tagged: ${tagged.map(({ name }) => name).join(', ')}`} style={styles.row}>
      <Text {...dense} style={styles.title}>
        Tagged
      </Text>
      {tagged.map((page) => (
        <Animated.View key={page.id} entering={arriving} exiting={leaving} style={styles.chip}>
          <BuzzArt e={page} size={26} r={7} />
          <Text {...dense} numberOfLines={1} style={styles.name}>
            {page.name}
          </Text>
          <Pressable role="button" aria-label={`Remove tag ${page.name}`} hitSlop={8} onPress={() => remove(page.id)} style={styles.remove}>
            <Icon name="close" size={15} color={textMuted} weight="bold" />
          </Pressable>
        </Animated.View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  title: { ...typo.overline, textTransform: 'uppercase', color: c.textMuted },
  chip: {
    maxWidth: '100%',
    minHeight: 38,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 6,
    borderRadius: radius.sm,
    backgroundColor: c.surface2,
  },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: c.text },
  remove: { width: 32, height: 38, alignItems: 'center', justifyContent: 'center' },
}));
