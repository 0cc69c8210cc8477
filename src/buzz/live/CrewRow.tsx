/*
 * Offers the crew up to three actions, depending on their rights and on which screens the app
 * knows. Starting a live is left to the parent through `onStart`, because a title must be asked
 * for first; creating an event goes straight to its form.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';
import { BuzzIcon, type BuzzIconName } from '@/art/BuzzIcon';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useTheme } from '@/ui/theme';
import { C, F, minTouch, radius } from '@/ui/tokens';
import { LIVE_RED } from '../adda/LiveDot';
import { ESPRESSO, ORANGE } from '../board/boardColors';
import { liveRoomPath, newEventPath } from './livePaths';
import type { LiveKind } from './liveSessions';

/**
 * The two rights are independent: somebody may create events while a live is running, when
 * `mayStart` is false.
 */
interface CrewRowProps {
  slug: string;
  name: string;
  /** Nothing is live, and the reader may change that. */
  mayStart: boolean;
  mayCreate: boolean;
  onStart: (kind: LiveKind) => void;
}

/** What a page's crew can do for it right now. */
export function CrewRow({ slug, name, mayStart, mayCreate, onStart }: CrewRowProps) {
  const styles = useStyles();
  const { white } = useTheme().colors;
  // The same path is tested below and opened on press, so the button cannot lead anywhere other
  // than what was checked.
  const form = newEventPath(slug, name);
  const creates = mayCreate && hasScreen(form);
  // Returning null instead of an empty row keeps the panel from adding a gap for nothing.
  if (!mayStart && !creates) return null;
  // A voice live needs a room to enter, so its button also depends on the room screen; 'new'
  // merely fills the place of an id in that check. An event live needs no screen, so `mayStart`
  // alone is enough.
  return (
    <View style={styles.row}>
      {mayStart && hasScreen(liveRoomPath('new')) && (
        <Crew label="Voice room" spoken="Go live with a voice room" icon="live" fill={LIVE_RED} ink={C.ink} onPress={() => onStart('voice')} />
      )}
      {mayStart && (
        <Crew label="Event live" spoken="Go live with an event" icon="star" fill={styles.event.backgroundColor} ink={white} onPress={() => onStart('event')} />
      )}
      {creates && (
        <Crew label="Create event" spoken="Create event" icon="clock" fill={ORANGE} ink={ESPRESSO} onPress={() => pushOnce(form as Href)} />
      )}
    </View>
  );
}

/**
 * `spoken` is what a screen reader says: the short `label` suits a narrow button but does not tell
 * that it starts a live.
 */
interface CrewProps {
  label: string;
  spoken: string;
  icon: BuzzIconName;
  fill: string;
  ink: string;
  onPress: () => void;
}

/**
 * Fill and ink come in as a pair, since the ink has to be readable on its fill.
 */
function Crew({ label, spoken, icon, fill, ink, onPress }: CrewProps) {
  const styles = useStyles();
  return (
    <PressScale aria-label={spoken} onPress={onPress} style={[styles.button, { backgroundColor: fill }]}>
      <BuzzIcon name={icon} size={18} color={ink} />
      <Text {...fitOne(0.85)} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * `event` is never applied as a style: `CrewRow` reads its `backgroundColor` as a fill, which is
 * how that colour follows the scheme.
 */
const useStyles = makeStyles((c, scheme) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1, minHeight: minTouch, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 16, borderRadius: radius.md },
  event: { backgroundColor: scheme === 'light' ? C.ink : c.surface2 },
  label: { flexShrink: 1, fontFamily: F.black, fontSize: 15 },
}));
