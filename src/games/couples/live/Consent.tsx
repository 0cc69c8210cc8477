/*
 * Shows the ground rules and collects this phone's yes or no. Who has agreed is read from
 * v.consent, so the button and the status lines change when the room's state does, not at the tap.
 * Boundaries ticked here stay in local state until the yes carries them to the room.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import { loadConsent } from '../kit/consentStore';
import { Rise } from '../kit/Rise';
import { SkipLink } from '../kit/SkipLink';
import { cpPlay } from '../kit/sounds';
import { useCT, useSSheet } from '../kit/theme';
import { BOUNDARIES } from '../rules/boundaries';
import { type CouplesRoomContext, titleOf } from './roomContext';

/** One glance at the ground rules; both say yes on their own phone. */
export function Consent({ v, myId, partner, pname, tx, safe }: CouplesRoomContext & { safe: string }) {
  const s = useSSheet();
  const { text, ok, faint, rose } = useCT();
  // Starts from the saved boundaries, or from none. The initialiser runs once, so later renders
  // leave the ticks alone.
  const [chosen, setChosen] = useState<readonly string[]>(() => loadConsent()?.bounds ?? []);
  // The button stays until the room lists this phone's yes. That change from false to true is also
  // the key for useArrivalTouch below.
  const mine = v.consent.includes(myId);
  // “Not tonight” moves to where “We’re in” was tapped.
  const pointerEvents = useArrivalTouch(String(mine), DOUBLE_TAP_MS);
  // With no partner in the room yet, this counts as not answered.
  const theirs = partner !== null && v.consent.includes(partner.id);
  // Each line is also its own React key below, so no two may read the same.
  const rules = [
    v.adult ? 'Romantic and flirty, never explicit.' : 'Sweet, curious and a little silly.',
    'Either of you can skip any card. No questions asked.',
    `Your safe word “${safe}” pauses both phones, any time.`,
    v.tgGame ? 'Only your score is saved, never an answer.' : 'Nothing is saved. When you end, it is gone.',
  ];
  // Ticks are frozen once this phone has said yes, because they went out with it, and a boundary
  // that the room already holds can't be taken off here. Otherwise a tap flips the id: with a and
  // b chosen, a leaves only b, while c makes it a, b and c.
  const toggle = (id: string) => {
    if (mine || v.bounds.includes(id)) return;
    setChosen(chosen.includes(id) ? chosen.filter((each) => each !== id) : [...chosen, id]);
  };
  // Yes and boundaries travel in one message, so the room never gets one without the other from
  // here. The spread turns the readonly list into a plain array.
  const agree = () => {
    cpPlay('pass');
    tx({ type: 'consent', ok: true, bounds: [...chosen] });
  };
  // Also open after a yes, since the link is drawn whatever mine says; it sends no boundaries.
  const decline = () => {
    cpPlay('neutral');
    tx({ type: 'consent', ok: false });
  };
  return (
    <Body
      footer={
        <View style={[s.row, { justifyContent: 'center', pointerEvents }]}>
          <SkipLink label="Not tonight" onPress={decline} />
          {!mine && <Btn label="We’re in" onPress={agree} style={s.grow} />}
        </View>
      }
    >
      <Rise style={[s.card, { gap: 6 }]}>
        <View style={s.row}>
          <Icon name="shield" size={28} color={rose} weight="duotone" />
          <View style={s.grow}>
            <Text role="heading" style={s.title}>
              Before you play
            </Text>
            <Text style={s.small}>{titleOf(v)}</Text>
          </View>
        </View>
        {rules.map((rule) => (
          <View key={rule} style={s.row}>
            <Icon name="check" size={16} color={ok} weight="bold" />
            <Text style={[s.body, s.grow, { color: text }]}>{rule}</Text>
          </View>
        ))}
      </Rise>
      {v.adult && (
        <Rise delay={80} style={s.card}>
          <Text style={s.kicker}>Boundaries · optional</Text>
          <Text style={s.small}>Either of you can add one. It applies to both phones.</Text>
          <View style={s.wrap}>
            {BOUNDARIES.map(({ id, label }) => (
              <Chip key={id} label={label} on={chosen.includes(id) || v.bounds.includes(id)} onPress={() => toggle(id)} />
            ))}
          </View>
        </Rise>
      )}
      <View accessibilityLiveRegion="polite" style={[s.card, { gap: 8 }]}>
        {[
          { on: mine, said: mine ? 'You’re in' : 'You have not answered yet' },
          { on: theirs, said: theirs ? `${pname} is in` : `Waiting for ${pname}…` },
        ].map(({ on, said }) => (
          <View key={said} style={s.row}>
            <Icon name={on ? 'check-circle' : 'hourglass'} size={18} color={on ? ok : faint} weight="bold" />
            <Text style={[s.body, s.grow]}>{said}</Text>
          </View>
        ))}
      </View>
    </Body>
  );
}
