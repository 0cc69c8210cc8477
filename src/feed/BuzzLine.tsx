/*
 * Draws the small line that names the Buzz page of a post, with its glyph and type. It acts as a
 * link only if the app has Buzz pages; otherwise it stays plain text with a picture. Touching it
 * begins preparing the page, and completing the press opens it.
 */
import type { Href } from 'expo-router';
import { Pressable, Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { hasBuzzPages } from '@/buzz/buzzLinks';
import type { BuzzPostBadge } from '@/core/posts/buzzBadge';
import { prepareBuzz } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** The Buzz page that a post was written in. */
export function BuzzLine({ badge }: { badge: BuzzPostBadge }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { slug, name, type, thumb, typeLabel, a11y, href } = badge;
  // Decides the role, the label, the chevron and whether presses count, so that a line which leads
  // nowhere isn't announced as a link.
  const opens = hasBuzzPages();
  const open = () => {
    haptic.tick();
    pushOnce(href as Href);
  };
  // The slop adds 26 points to a line about 19 high, giving some 45 to touch without spreading the
  // layout.
  return (
    <Pressable
      disabled={!opens}
      role={opens ? 'link' : undefined}
      aria-label={opens ? a11y : undefined}
      hitSlop={{ top: 13, bottom: 13, left: 8, right: 8 }}
      onPressIn={() => prepareBuzz(slug)}
      onPress={open}
      style={styles.line}
    >
      <BuzzGlyph e={{ slug, type, dp_url: thumb }} size={18} />
      <Text numberOfLines={1} style={styles.text}>
        <Text style={styles.name}>{name}</Text> · {typeLabel}
      </Text>
      {opens && <Icon name="chevron-right" size={14} color={textMuted} />}
    </Pressable>
  );
}

/**
 * The line is as wide as its content up to the full width; the text shrinks, so a long name is cut
 * before it pushes the chevron out.
 */
const useStyles = makeStyles((c, scheme) => ({
  line: { alignSelf: 'flex-start', maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 13.5, lineHeight: 19, color: c.textMuted },
  name: { fontFamily: F.heavy, color: scheme === 'light' ? c.orangeDark : c.onOrangeSoft },
}));
