/*
 * Draws one matching college with its crest, its name, a line of short code and city, and a pill
 * to act on it. Only the pill can be pressed, not the whole row, and it hands the full match to
 * onOpen. The caller decides both the pill's word and what pressing it does.
 */
import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { Crest } from '../adda/Crest';
import type { CollegeMatch } from './collegeMatches';

/**
 * Sets the pill's height and the hitSlop worked out from it; they have to agree.
 */
const PILL_H = 40;

interface HitRowProps {
  h: CollegeMatch;
  /**
   * Shown on the pill and also spoken before the college's name, so it should read well in front
   * of one.
   */
  cta: string;
  onOpen: (h: CollegeMatch) => void;
}

/** A college that may be the one that is asked for. */
export function HitRow({ h, cta, onOpen }: HitRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Crest slug={h.slug} name={h.name} size={40} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {h.name}
        </Text>
        <Text numberOfLines={1} style={styles.about}>
          {[h.short_code, h.city].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <PressScale role="button" aria-label={`${cta} ${h.name}`} hitSlop={slopFor(PILL_H)} onPress={() => onOpen(h)} style={styles.pill}>
        <Text {...dense} style={styles.cta}>
          {cta}
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * The words take the space left between crest and pill; minWidth 0 lets them shrink, so a long
 * name wraps instead of pushing the pill out.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
  pill: { minHeight: PILL_H, justifyContent: 'center', paddingHorizontal: 16, borderRadius: radius.pill, backgroundColor: c.text },
  cta: { fontFamily: F.heavy, fontSize: 14, color: c.textInverse },
}));
