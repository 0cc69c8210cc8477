/*
 * Lists colleges that a request may duplicate, each as a row that opens its page. An exact hit
 * stands alone and leaves no way to say no; similar hits come with a chip that rules them out. The
 * answer is held by the caller: confirmed comes in, a press goes out through onConfirm.
 */
import { Text, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { PickChip } from '../adda/PickChip';
import { useBoardInk } from '../board/useBoardInk';
import { buzzPath } from '../buzzLinks';
import { useBuzzWarm } from '../buzzWarm';
import type { CollegeMatch } from './collegeMatches';
import type { CollegeCheck } from './CollegeRequestApi';
import { HitRow } from './HitRow';

const open = ({ slug }: CollegeMatch) => pushOnce(buzzPath(slug));

interface SimilarCollegesProps {
  hits: CollegeCheck;
  /** The user says that it is none of them. */
  confirmed: boolean;
  /**
   * Runs on each press, also while confirmed is true, so the caller decides whether a second press
   * takes the answer back.
   */
  onConfirm: () => void;
}

/** Colleges that are there already and may be meant. */
export function SimilarColleges({ hits: { exact, similar }, confirmed, onConfirm }: SimilarCollegesProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { fill } = useBoardInk();
  const shown = exact ? [exact] : similar;
  // The hooks stand above this return because React needs them to run in the same order on each
  // render.
  if (shown.length === 0) return null;
  return (
    <View aria-live="polite" style={[styles.card, { borderColor: fill, backgroundColor: warm.peachBg }]}>
      <Text style={styles.title}>{exact ? 'This one is on Buzz already' : 'Is it one of these?'}</Text>
      {shown.map((hit) => (
        <HitRow key={hit.slug} h={hit} cta="Open" onOpen={open} />
      ))}
      {!exact && (
        <View style={styles.none}>
          <PickChip label="No, mine is another one" on={confirmed} onPress={onConfirm} />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { gap: 8, padding: 14, borderRadius: radius.lg, borderWidth: 1.5 },
  title: { ...typo.headline, fontFamily: F.black, color: c.text },
  none: { flexDirection: 'row', marginTop: 2 },
}));
