/*
 * Covers the room with a waiting card while the other partner stands in v.away, and draws nothing
 * otherwise. AwayOverlay finds who is missing and since when; TimeLeft owns the ticking clock and
 * counts down from there. Reaching zero only changes the words, while the button ends the game
 * through onEnd.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Bloom } from '../kit/Bloom';
import { Btn } from '../kit/Btn';
import { useCT, useSSheet } from '../kit/theme';
import { awayLeft, mmss } from '../rules/roomWords';
import { Curtain } from './Curtain';
import type { CouplesRoom } from './protocol';
import { nameOf } from './roomContext';

interface AwayOverlayProps {
  v: CouplesRoom;
  myId: string;
  /** The server's clock less the phone's. */
  offset: number;
  onEnd: () => void;
}

/** While the partner's phone is silent; whoever only reloads is back before it says much. */
export function AwayOverlay({ v, myId, offset, onEnd }: AwayOverlayProps) {
  const s = useSSheet();
  // An entry for this phone itself must not raise the card here.
  const away = v.away.find(({ id }) => id !== myId);
  if (!away) return null;
  return (
    <Curtain>
      <Bloom size={110} />
      <Text role="heading" style={[s.title, s.centred]}>{`Partner disconnected. Waiting for @${nameOf(v, away.id)}…`}</Text>
      <Text style={[s.body, s.centred]}>Their phone dropped out. The round is paused and picks are safe in the room.</Text>
      <TimeLeft since={away.since} offset={offset} />
      <Btn kind="ghost" label="End the game" onPress={onEnd} />
    </Curtain>
  );
}

/** Redraws itself alone, once a second. */
function TimeLeft({ since, offset }: { since: number; offset: number }) {
  const s = useSSheet();
  const { rose } = useCT();
  // Date.now is handed over uncalled, so it runs once, on mount.
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  // The phone's time is moved to the server's before it meets since: with an offset of -2000, a
  // phone at 10000 counts from 8000.
  const left = awayLeft(since, now + offset);
  return (
    <View accessible accessibilityLiveRegion="none" style={[s.row, { alignSelf: 'center' }]}>
      <Icon name="clock" size={16} color={rose} weight="bold" />
      <Text style={[s.body, { color: rose }]}>{left > 0 ? `${mmss(left)} left` : 'Calling the round off…'}</Text>
    </View>
  );
}
