/*
 * Draws the part of the trial screen that changes with the phase: the judge's form, a hand of
 * cards, the final statement, the ballot or the consent question, with a waiting line for those
 * who have nothing to do. The pieces read the same room snapshot and send moves through court, so
 * what is shown changes when a new snapshot comes. holdsCards decides both whether the player is
 * called and whether Hand shows cards, which keeps the two in step. A typed statement and the
 * roast meter are local drafts, and the trial number as key gives each new trial fresh ones.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { listed } from '@/core/listed';
import { quoted } from '@/core/quoted';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { useTurnCall } from '@/games/rooms/useTurnCall';
import { DealIn } from '@/motion/DealIn';
import { Button3D } from '@/ui/Button3D';
import { TypingInput } from '@/ui/TypingInput';
import { canVote, findEvidence, findExcuse } from '../courtRules';
import { EvidenceCard } from './EvidenceCard';
import { FilingPanel } from './FilingPanel';
import { inGallery } from './inGallery';
import { panel } from './panel';
import { RoastMeter } from './RoastMeter';
import { TallyBar } from './TallyBar';
import type { Court, CourtTable } from './useCourt';

interface CourtPanelProps {
  room: CourtTable;
  court: Court;
  /**
   * The screen passes a version that says "You" for the player's own id. The waiting sentences
   * stay grammatical because they are shown to people other than the one they name.
   */
  nameOf: (id: string) => string;
}

/** What this phase asks of whoever holds the phone. */
export function CourtPanel({ room, court, nameOf }: CourtPanelProps) {
  const { phase, notice, judge, accused, statement } = room;
  const judges = judge === court.myId;
  // The accused is asked twice in a trial: first whether to stand, later for the last word.
  const answers = (phase === 'consent' || phase === 'statement') && accused === court.myId;
  // True while the room waits for this player: a judge filing, an accused answering, or whoever
  // holds cards. The vote is not among these conditions.
  useTurnCall(court.path, (phase === 'filing' && judges) || answers || holdsCards(room), 'Roast Court');
  return (
    <View style={panel.box}>
      {notice && <Text style={panel.notice}>{notice}</Text>}
      {phase === 'filing' && (judges ? <FilingPanel key={room.trial} room={room} court={court} /> : <Text style={panel.wait}>{nameOf(judge)} is going through the files…</Text>)}
      {(phase === 'evidence' || phase === 'defense') && <Hand room={room} court={court} nameOf={nameOf} />}
      {phase === 'statement' && !statement && <Statement key={room.trial} room={room} court={court} nameOf={nameOf} />}
      {phase === 'vote' && <Ballot key={room.trial} room={room} court={court} />}
      {/* Everybody knows the case by then. */}
      {statement && (
        <View>
          <Text style={[panel.label, panel.middle]}>FINAL STATEMENT</Text>
          <Text style={panel.title}>{quoted(statement)}</Text>
        </View>
      )}
      {/* Nor may it push the newest cards out of sight. */}
      {phase !== 'filing' && phase !== 'consent' && <Stage room={room} nameOf={nameOf} />}
      {phase !== 'filing' && <CaseFile room={room} />}
      {phase === 'consent' && <Consent room={room} court={court} nameOf={nameOf} />}
    </View>
  );
}

/**
 * The level is held between 1 and 3 before the flames are repeated: 0 still gives one, 5 gives
 * three. The lower bound also matters because repeat throws on a negative count.
 */
function CaseFile({ room: { case: filed } }: { room: CourtTable }) {
  if (!filed.text) return null;
  return (
    <View style={panel.paper}>
      <Text numberOfLines={3} style={panel.crime}>
        {quoted(filed.text)}
      </Text>
      <Text style={panel.level}>{'🔥'.repeat(Math.min(3, Math.max(1, filed.crimeLevel)))} crime level</Text>
    </View>
  );
}

function Consent({ room, court, nameOf }: CourtPanelProps) {
  // The two buttons are for the accused alone; the others read whom the court waits for.
  if (room.accused !== court.myId) return <Text style={panel.wait}>Will {nameOf(room.accused ?? '')} stand trial? They may say no.</Text>;
  return (
    <>
      <Text style={panel.title}>They say it was you.</Text>
      <View style={panel.pair}>
        <Button3D label="No, thanks" tone="ghost" size="lg" onPress={() => court.act('consent', { ok: false })} style={panel.half} />
        <Button3D label="Try me" size="lg" onPress={() => court.act('consent', { ok: true })} style={panel.half} />
      </View>
    </>
  );
}

/** Whether the room waits for my cards. */
function holdsCards({ phase, myRole, roles }: CourtTable): boolean {
  if (phase === 'evidence') return myRole === 'prosecutor';
  // An accused without defenders plays the excuses in person. With one defender the length is 1
  // and the accused holds nothing; while roles is null the missing list counts as empty.
  return phase === 'defense' && (myRole === 'defender' || (myRole === 'accused' && !roles?.defenders.length));
}

/** What those without cards will have to do, before there is anything to look at. */
function partOf({ phase, myRole, roles, accused }: CourtTable, myId: string, nameOf: (id: string) => string): string {
  // The order of the checks matters. Voters are taken out first, so they read the same line in
  // both card phases. Once the defence phase has returned as well, the lines below speak of the
  // evidence phase, where excuses are still to come.
  const defenders = roles?.defenders ?? [];
  if (canVote(roles, myId, true)) return 'Listen well: you vote at the end.';
  if (phase === 'defense') return 'The defence thinks of something…';
  if (myRole === 'defender') return `You defend ${nameOf(accused ?? '')}. Your excuses come next.`;
  if (myRole !== 'accused') return 'The prosecution digs in its bag…';
  return defenders.length ? `${listed(defenders.map(nameOf))} will defend you. You get the last word.` : 'You defend yourself. Your excuses come next.';
}

function Hand({ room, court, nameOf }: CourtPanelProps) {
  const { phase, myHand } = room;
  const kind = phase === 'evidence' ? 'evidence' : 'excuse';
  // The waiting line gives way as soon as one card has been played, because Stage then has
  // something to show.
  if (!holdsCards(room)) return room.played.length ? null : <Text style={panel.wait}>{partOf(room, court.myId, nameOf)}</Text>;
  if (!myHand.length) return null;
  return (
    <View style={panel.cards}>
      {myHand.map((id) => {
        // The phase picks the deck, and an id not found there draws nothing. Throwing a card
        // doesn't take it out of the hand here: it stays until room.myHand no longer lists it.
        const card = kind === 'evidence' ? findEvidence(id) : findExcuse(id);
        return card && <EvidenceCard key={id} kind={kind} emoji={card.emoji} text={card.text} throwable played={false} onThrow={() => court.act('play', { cardId: id })} />;
      })}
    </View>
  );
}

/** The last three cards on the table. */
function Stage({ room, nameOf }: Pick<CourtPanelProps, 'room' | 'nameOf'>) {
  // Cutting to three comes before the lookup, so an unknown card leaves fewer on show and doesn't
  // bring back an older one. Of five played cards, the third to the fifth remain. The key is made
  // of player and card, not position, so React keeps a card mounted while newer ones shift it
  // along.
  const cards = room.played.slice(-3).flatMap(({ by, kind, cardId }) => {
    const card = kind === 'excuse' ? findExcuse(cardId) : findEvidence(cardId);
    return card ? [{ key: `${by}-${cardId}`, by, kind, card }] : [];
  });
  if (!cards.length) return null;
  return (
    <View style={panel.cards}>
      {cards.map(({ key, by, kind, card }, i) => (
        <DealIn key={key} index={i} fromY={-180} rotate={i === 1 ? 3 : -3} delay={70 * i} style={panel.staged}>
          <EvidenceCard kind={kind} emoji={card.emoji} text={card.text} throwable={false} played={false} by={nameOf(by)} width={undefined} />
        </DealIn>
      ))}
    </View>
  );
}

function Statement({ room, court, nameOf }: CourtPanelProps) {
  const [text, setText] = useState('');
  const said = text.trim();
  // Blank or all-space text stops here, so the deadline and the keyboard's send key do nothing
  // until there are words.
  const say = () => said && court.act('statement', { text: said });
  // phaseEndsAt is on the room's clock, and taking off the offset brings it to this phone's. With
  // an offset of 2000 ms, an end at 10000 falls at 8000 here.
  useLastMoment(room.phaseEndsAt - court.offset, say);
  // The judge, or a slow line, may end it sooner.
  const cutShort = useEffectEvent(() => said && court.send({ type: 'statement', text: said }));
  // The empty dependency list leaves the cleanup for unmounting. It goes through an effect event
  // to read the text as it is then; a plain closure from the first render would still hold the
  // empty string. Watchers mount this component too, but their text stays empty, so they send
  // nothing.
  useEffect(() => () => void cutShort(), []);
  // This return stands below the hooks because React needs them called in the same order on every
  // render.
  if (room.accused !== court.myId) return <Text style={panel.wait}>{nameOf(room.accused ?? '')} clears their throat…</Text>;
  return (
    <>
      <TypingInput
        aria-label="Your final statement"
        placeholder="Any last words?"
        placeholderTextColor="rgba(255,255,255,0.6)"
        value={text}
        onChangeText={setText}
        maxLength={140}
        returnKeyType="send"
        onSubmitEditing={say}
        style={panel.field}
      />
      <Button3D label="I rest my case" size="lg" disabled={!said} onPress={say} />
    </>
  );
}

function Ballot({ room, court }: Pick<CourtPanelProps, 'room' | 'court'>) {
  const { votes, roles } = room;
  const [meter, setMeter] = useState(votes.mine?.meter ?? 3);
  const vote = (guilty: boolean) => court.act('vote', { guilty, meter });
  // Voting needs both the room's flag and a role that votes. Someone who may vote sees the tally
  // only once their own vote is in the snapshot; those who may not see it from the start.
  const may = room.canVote && canVote(roles, court.myId, true);
  return (
    <>
      {may && !votes.mine && (
        <>
          <RoastMeter value={meter} onChange={setMeter} />
          <View style={panel.pair}>
            <Button3D label="GUILTY" tone="red" onPress={() => vote(true)} style={panel.half} />
            <Button3D label="NOT GUILTY" onPress={() => vote(false)} style={panel.half} />
          </View>
        </>
      )}
      {!may && <Text style={panel.wait}>{inGallery(room).length ? 'The jury decides.' : 'The judge decides.'}{room.accused === court.myId ? ' Look innocent.' : ''}</Text>}
      {(votes.mine || !may) && <TallyBar guilty={votes.guilty} notGuilty={votes.notGuilty} />}
    </>
  );
}
