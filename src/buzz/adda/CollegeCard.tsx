/*
 * Shows one college as a pressable row: picture or crest, name, a line of facts, and a live mark
 * while it is live. The facts are joined from whichever of code, city and tribe size exist, and
 * the line goes when there are none. Pressing hands the whole college back to the parent.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Image } from '@/platform/image';
import { fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { kCount } from '../board/kCount';
import type { BuzzCollege } from '../ZereZaz';
import { Crest } from './Crest';
import { LiveDot } from './LiveDot';

/**
 * Shared by the picture and the crest, so names line up in a list that mixes both.
 */
const BADGE = 48;

interface CollegeCardProps {
  c: BuzzCollege;
  /**
   * Takes the college as an argument, so a parent can give one stable function to all its cards. A
   * new function on every render would defeat `memo`.
   */
  onOpen: (c: BuzzCollege) => void;
}

/** A college in the directory. */
export const CollegeCard = memo(function CollegeCard({ c, onOpen }: CollegeCardProps) {
  const styles = useStyles();
  const { slug, name, short_code, city, dp_url, is_live, tribe_total } = c;
  // `filter(Boolean)` drops empty or missing parts, and the `false` that a tribe total of 0
  // yields. Code 'ABC' with an empty city and no members gives 'ABC', with no stray dots.
  const about = [short_code, city, tribe_total > 0 && `${kCount(tribe_total)} in tribes`].filter(Boolean).join(' · ');
  return (
    <PressScale aria-label={`${name}, ${city}${is_live ? ', live now' : ''}`} onPress={() => onOpen(c)} style={styles.row}>
      {dp_url ? (
        <Image source={dp_url} recyclingKey={dp_url} contentFit="cover" accessibilityIgnoresInvertColors style={styles.picture} />
      ) : (
        <Crest slug={slug} name={name} size={BADGE} />
      )}
      <View style={styles.words}>
        <Text {...fitLines(2, 0.85, 1.3)} style={styles.name}>
          {name}
        </Text>
        {about !== '' && (
          <Text {...fitOne(0.85)} style={styles.about}>
            {about}
          </Text>
        )}
      </View>
      {is_live && <LiveDot label="LIVE" />}
    </PressScale>
  );
});

const useStyles = makeStyles((c) => ({
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: radius.lg, backgroundColor: c.surface },
  picture: { width: BADGE, height: BADGE, borderRadius: BADGE / 2, backgroundColor: c.mediaPlaceholder },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
}));
