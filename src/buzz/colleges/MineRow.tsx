/*
 * Shows one college request with its name, place and a coloured status, plus the reason when it
 * was turned down and a link when a page exists. The same content is built once and then wrapped
 * in one of two ways. Whether the card can be pressed depends on entity_slug alone and not on the
 * status.
 */
import { Text, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { buzzPath } from '../buzzLinks';
import { type CollegeRequestRecord, requestStatusLabel } from './CollegeRequestApi';

/** One of the user's requests; it leads to the college once that has a page. */
export function MineRow({ r }: { r: CollegeRequestRecord }) {
  const styles = useStyles();
  const { ink } = useBoardInk();
  const { name, city, state, status, reject_reason, entity_slug, entity_name } = r;
  // An unknown status gets the red pill, in line with requestStatusLabel, which calls it
  // "Rejected". The reason is stricter and needs the exact status "rejected" and a text that isn't
  // empty.
  const words = (
    <>
      <View style={styles.top}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text {...dense} style={[styles.pill, styles[status] ?? styles.rejected]}>
          {requestStatusLabel(r)}
        </Text>
      </View>
      <Text style={styles.line}>
        {city}, {state}
      </Text>
      {status === 'rejected' && reject_reason && <Text style={styles.line}>Reason: {reject_reason}</Text>}
      {entity_slug && <Text style={[styles.open, { color: ink }]}>Open {entity_name ?? 'college'}</Text>}
    </>
  );
  // Without a slug there is nowhere to go, so the card is a plain View and isn't announced as a
  // button.
  if (!entity_slug) return <View style={styles.card}>{words}</View>;
  return (
    <PressScale role="button" onPress={() => pushOnce(buzzPath(entity_slug))} style={styles.card}>
      {words}
    </PressScale>
  );
}

const useStyles = makeStyles((c) => {
  // Shared by approved and merged, since either way the college has its place on Buzz.
  const green = { backgroundColor: c.greenSoft, color: c.onGreenSoft };
  // The keys pending, approved, merged and rejected are looked up by the request's status.
  // Renaming one would quietly give that status the red fallback.
  return {
    card: { gap: 4, padding: 14, borderRadius: radius.lg, backgroundColor: c.surface },
    top: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
    name: { flex: 1, fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
    pill: { overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 3, borderRadius: radius.sm, fontFamily: F.heavy, fontSize: 12 },
    pending: { backgroundColor: c.orangeSoft, color: c.onOrangeSoft },
    approved: green,
    merged: green,
    rejected: { backgroundColor: c.redSoft, color: c.onDangerSoft },
    line: { ...typo.caption, color: c.textMuted },
    open: { marginTop: 2, fontFamily: F.heavy, fontSize: 14, lineHeight: 19 },
  };
});
