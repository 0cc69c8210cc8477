/*
 * Lets a player write dares for the other and seal them one at a time. Each dare goes to the room
 * as a `seal` frame, and the list on screen is the room's own `duo.mySeals`, so no sealed dare is
 * kept in local state. The footer button sends `sealDone`, which the room accepts at any count,
 * even with nothing sealed.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Body } from '../../kit/Body';
import { Btn } from '../../kit/Btn';
import { selectHaptic } from '../../kit/feel';
import { Rise } from '../../kit/Rise';
import { Sky } from '../../kit/Sky';
import { cpPlay } from '../../kit/sounds';
import { useCT, useSSheet } from '../../kit/theme';
import { NON_EXPLICIT_HINT } from '../../rules/coupleText';
import { DUO_SEAL_MAX } from '../../rules/duo';
import { CUP_LEVELS } from '../../rules/sealedCards';
import { ReplyField } from '../ReplyField';
import { nameOf } from '../roomContext';
import { type DuoProps, otherOf } from './duoNames';

/** Two dares for the other, sealed until the board is dealt. */
export function SealDeck({ v, duo, myId, tx, header }: DuoProps & { header: ReactNode }) {
  const s = useSSheet();
  const { rose, text } = useCT();
  const { mySeals, level } = duo;
  // The room's `duoSeal` stops at the same limit, so hiding the field here matches what it would
  // refuse anyway.
  const full = mySeals.length >= DUO_SEAL_MAX;
  const done = () => {
    selectHaptic();
    cpPlay('tap', undefined, true);
    tx({ type: 'sealDone' });
  };
  const seal = (dare: string) => {
    const sent = tx({ type: 'seal', text: dare });
    // The lock sound follows only a frame that went out. The same result goes back through
    // `onSend`, so the field can tell a dare that left from one that didn't.
    if (sent) cpPlay('lock', undefined, true);
    return sent;
  };
  const label = full ? 'Done, seal the envelope' : mySeals.length ? 'Done sealing' : 'Skip, use built-in dares only';
  return (
    <Body footer={<Btn kind={full ? 'primary' : 'ghost'} label={label} onPress={done} />}>
      {header}
      <View style={s.card}>
        <Text style={s.kicker}>{`${CUP_LEVELS[level]?.name.en ?? 'Sealed Cards'} · dare ${Math.min(mySeals.length + 1, DUO_SEAL_MAX)} of ${DUO_SEAL_MAX}`}</Text>
        <Text style={[s.body, { color: text }]}>{`Write a dare for ${nameOf(v, otherOf(duo, myId))}. It stays sealed until you flip the board together. ${NON_EXPLICIT_HINT}`}</Text>
        {mySeals.map((dare, i) => (
          <Rise key={i} style={s.row}>
            <Icon name="mail-open" size={18} color={rose} weight="bold" />
            <Text style={[s.body, s.grow, { color: text }]}>{dare}</Text>
          </Rise>
        ))}
        {!full && <ReplyField label="Your dare" placeholder="e.g. Sing me a song from our first trip" max={120} least={4} send="Seal it" onSend={seal} />}
      </View>
      <Sky />
    </Body>
  );
}
