/*
 * Draws the pages it is given as a box of rows and hands the tapped one to onPick. It neither
 * searches nor navigates: CreateBuzz looks up the matches for the typed name and leaves the form
 * with the one that was picked.
 */
import { Text, View } from 'react-native';
import { IconChevronRight } from '@/art/glyphs';
import { typeLabel } from '@/core/posts/buzzBadge';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { BuzzArt } from '../BuzzArt';
import type { BuzzSuggestion } from '../buzzSuggestions';
import { useBuzzWarm } from '../buzzWarm';

interface BuzzMatchesProps {
  items: readonly BuzzSuggestion[];
  /**
   * Gets the whole suggestion and not just its id, because leaveFor needs the slug for the path
   * and passes the record itself on to the composer.
   */
  onPick: (match: BuzzSuggestion) => void;
}

/** Pages that are there already and sound like the new one. */
export function BuzzMatches({ items, onPick }: BuzzMatchesProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { textSubtle } = useColors();
  // Without a match there is no heading and no empty box. The return has to stay below the hooks,
  // since React needs them in the same order when the list goes from empty to filled.
  if (items.length === 0) return null;
  return (
    <View style={[styles.box, { backgroundColor: warm.peachBg, borderColor: warm.hotLine }]}>
      <Text style={styles.heading}>Already buzzing</Text>
      {items.map((match) => (
        <PressScale key={match.id} role="button" aria-label={`Open ${match.name}, ${typeLabel(match.type)}`} onPress={() => onPick(match)} style={styles.row}>
          <BuzzArt e={match} size={32} r={9} />
          <Text numberOfLines={1} style={styles.name}>
            {match.name}
          </Text>
          <Text style={styles.kind}>{typeLabel(match.type)}</Text>
          <IconChevronRight size={16} color={textSubtle} />
        </PressScale>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.lg, borderWidth: 1 },
  heading: { ...typo.captionStrong, color: c.textBody },
  row: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  kind: { ...typo.caption, color: c.textMuted },
}));
