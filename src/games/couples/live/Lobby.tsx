/*
 * Draws the room before a game starts: who is here and who is ready, the game that is set, and for
 * the host the lists to choose another from. What is shown comes from the room v, apart from the
 * open or closed state of the lists. Taps send frames through tx and the screen follows when v
 * changes; a deck of one's own goes through OwnDecks instead. The host sets games and levels and
 * starts, while the other one reports ready and sees the choices without being able to change
 * them.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { useInviteSheet } from '@/games/rooms/invites/useInviteSheet';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import { GameLangPicker } from '../kit/LangPicker';
import { Rise } from '../kit/Rise';
import { Sky } from '../kit/Sky';
import { cpPlay } from '../kit/sounds';
import { makeCouplesStyles, useCP, useSSheet } from '../kit/theme';
import { FANTASY_SCENES } from '../rules/afterDarkCards';
import { cupLevelOpen } from '../rules/cardTexts';
import { type AfterDarkLang, t } from '../rules/languages';
import { RAAT_LEVELS } from '../rules/lateNight';
import { anotherLine, noticeLine, wantsAnother } from '../rules/roomWords';
import { CUP_LEVELS } from '../rules/sealedCards';
import { TG_HEATS, TG_META, type TgHeat } from '../rules/togetherGames';
import { coupleCue } from '../stage/coupleCue';
import { GameRow } from '../stage/GameRow';
import { MoodPicker } from '../stage/MoodPicker';
import { TogetherPicker } from '../stage/TogetherPicker';
import { TG_ART } from '../stage/togetherLook';
import { CouplesInvite } from './CouplesInvite';
import { LIVE_BUCKETS, LIVE_GAMES } from './liveGames';
import { OwnDecks } from './OwnDecks';
import { PartnerSlot } from './PartnerSlot';
import { type CouplesRoomContext, nameOf, titleOf } from './roomContext';

/**
 * The language sits with the parent: a change calls setLang, and no frame is sent for it here.
 */
interface LobbyProps extends CouplesRoomContext {
  lang: AfterDarkLang;
  setLang: (lang: AfterDarkLang) => void;
}

/** Where the two find each other, and what they will play. */
export function Lobby({ lang, setLang, ...room }: LobbyProps) {
  const { v, myId, me, partner, pname, isHost, tx } = room;
  const s = useSSheet();
  const styles = useStyles();
  const tones = useCP();
  // Read on mount only: the lists stand open for a host who arrives with a notice that asks for
  // another game. A later notice doesn't open them.
  const [choosing, setChoosing] = useState(isHost && wantsAnother(v.notice));
  // When tgGame is set it goes before game: art, rule and the marked row all look at it first.
  // heat counts from 1, so heat 1 reads TG_HEATS[0].
  const { game, tgGame, heat, deck, ready } = v;
  // Games and decks marked adult stay disabled until each partner in the room has adultOk; one
  // without it is enough to close them.
  const adultBoth = v.partners.every(({ adultOk }) => adultOk);
  // The general notice goes first. Only if it gives null or undefined is the line about another
  // game tried, and that one needs a partner to name.
  const notice = noticeLine(v.notice, (id) => nameOf(v, id), myId) ?? (partner && anotherLine(v.notice, pname, myId, isHost));
  const name = titleOf(v);
  // The hook runs on every render, as hooks must, though its button and sheet are drawn only while
  // there is no partner.
  const friends = useInviteSheet({ game: 'couples', code: v.code, title: name, emoji: '💞' });
  const isReady = ready.includes(myId);
  // A double tap must not take it back.
  const pointerEvents = useArrivalTouch(String(isReady), DOUBLE_TAP_MS);
  // ready holds ids. With no partner this is false, which keeps the start button disabled.
  const partnerReady = partner !== null && ready.includes(partner.id);
  // Someone can be ready and away at once, so this is checked apart from partnerReady and blocks
  // the start by itself.
  const away = v.away.some(({ id }) => id === partner?.id);
  const comesBack = `Waiting for ${pname} to come back…`;

  const say = (type: string, more: object = {}) => {
    cpPlay('tap', undefined, true);
    tx({ type, ...more });
  };
  // Takes a game id from any of the lists, or 'deck' for the deck the room already holds. The
  // lists close at once, without waiting for the room, and the heading changes when the new
  // settings arrive in v.
  const choose = (id: string) => {
    coupleCue('lock');
    setChoosing(false);
    tx({ type: 'settings', game: id });
  };
  // Handed to MoodPicker for the host only; the other one gets no onChange.
  const feel = (chosen: TgHeat) => {
    coupleCue('lock');
    tx({ type: 'settings', heat: chosen });
  };
  // The host's label tests in order: no partner, partner away, partner ready, partner not ready
  // yet. So a partner who was ready and then went away reads as "Waiting for … to come back". The
  // other one's button is a switch that sends on: true or on: false, the opposite of what the room
  // says now.
  const footer = isHost ? (
    <Btn label={!partner ? 'Waiting for your partner…' : away ? comesBack : partnerReady ? `Start ${name}` : `Waiting for ${pname} to be ready…`} disabled={!partnerReady || away} onPress={() => say('start')} />
  ) : (
    <Btn kind={isReady ? 'secondary' : 'primary'} label={!isReady ? 'I’m ready' : away ? `Ready. ${comesBack}` : `Ready. ${pname} starts the game`} a11y={isReady ? 'Ready. Press to take it back' : 'I’m ready'} onPress={() => say('ready', { on: !isReady })} style={{ pointerEvents }} />
  );
  return (
    <Body footer={footer}>
      {notice && (
        <Text accessibilityLiveRegion="polite" style={[s.body, s.centred]}>
          {notice}
        </Text>
      )}
      {partner ? (
        <Rise live style={[s.card, styles.two]}>
          {v.partners.map(({ id, name: who, photo }) => (
            <PartnerSlot key={id} name={id === myId ? `${who} (you)` : who} photo={photo} tone={id === v.seats[0] ? tones.a : tones.b} host={id === v.hostId} ready={id === v.hostId ? undefined : ready.includes(id)} />
          ))}
        </Rise>
      ) : (
        <>
          <CouplesInvite code={v.code} game={name} from={me?.name} />
          <Btn kind="ghost" icon="people" label="Invite a friend on Quipzy" onPress={friends.open} />
          {friends.sheet}
        </>
      )}
      <View style={s.card}>
        <View style={s.row}>
          <View style={styles.plate}>
            <CouplesGameArt kind={tgGame ? TG_ART[tgGame] : game === 'deck' ? 'cards' : LIVE_GAMES[game].art} size={60} />
          </View>
          <View style={s.grow}>
            <Text role="heading" style={s.title}>
              {name}
            </Text>
            <Text style={s.small}>{tgGame ? TG_META[tgGame].rule : game === 'deck' ? `${deck?.cards ?? 0} cards, made by you two.` : LIVE_GAMES[game].line}</Text>
          </View>
        </View>
        {tgGame ? (
          <>
            <MoodPicker heat={heat} adults={adultBoth} onChange={isHost ? feel : undefined} />
            <Text style={s.small}>{`${TG_HEATS[heat - 1]!.line}. Skip any card, any time.`}</Text>
          </>
        ) : (
          <CardChoices {...room} lang={lang} setLang={setLang} />
        )}
        {isHost && <Btn kind="quiet" icon={choosing ? 'chevron-up' : 'cards'} label={choosing ? 'Keep this one' : 'Choose another game'} onPress={() => setChoosing(!choosing)} />}
      </View>
      {partner && !choosing && <Sky />}
      {isHost && choosing && (
        <>
          <TogetherPicker chosen={tgGame} adults={adultBoth} onChoose={choose} />
          {deck && <GameRow meta={{ name: deck.title || 'Our couples deck', line: `${deck.cards} cards, made by you two.`, art: 'cards' }} on={game === 'deck' && !tgGame} disabled={deck.adult && !adultBoth} onPress={() => choose('deck')} />}
          <OwnDecks
            code={v.code}
            known={deck?.id}
            disabled={!adultBoth}
            onChosen={() => {
              // No settings frame is sent here: OwnDecks calls this only after its own request has
              // gone through, so what is left is the cue and closing the lists.
              coupleCue('lock');
              setChoosing(false);
            }}
          />
          {LIVE_BUCKETS.map(({ title, games }) => (
            <View key={title} accessibilityRole="radiogroup" accessibilityLabel={title} style={{ gap: 8 }}>
              <Text style={s.kicker}>{title}</Text>
              {games.map((id) => (
                <GameRow key={id} meta={LIVE_GAMES[id]} on={!tgGame && id === game} disabled={LIVE_GAMES[id].adult && !adultBoth} onPress={() => choose(id)} />
              ))}
            </View>
          ))}
        </>
      )}
    </Body>
  );
}

/** What else there is to choose for a game: a level, a scene, a language. */
function CardChoices({ v, isHost, tx, lang, setLang }: LobbyProps) {
  const s = useSSheet();
  const { game, settings, bounds } = v;
  // Keyed by game id. name is the field in the settings frame, so choosing value 2 for cups sends
  // { type: 'settings', cup: 2 }. raat sends the level's own number, while scenes and cups send
  // their place in the list. That is why cups are numbered first and filtered after: with 1
  // closed, the others remain 0 and 2 and don't move up to 0 and 1.
  const choices = {
    raat: { title: 'How deep', name: 'level', now: settings.level, all: RAAT_LEVELS.map(({ level, blurb }) => ({ value: level, label: blurb })) },
    fantasy: { title: 'Scene', name: 'scene', now: settings.scene, all: FANTASY_SCENES.map(({ title }, value) => ({ value, label: t(title, lang) })) },
    cups: { title: 'Level', name: 'cup', now: settings.cup, all: CUP_LEVELS.map(({ name }, value) => ({ value, label: t(name, lang) })).filter(({ value }) => cupLevelOpen(value, bounds)) },
  };
  // null for a game without such a choice, which hides the kicker and the chips together.
  const choice = game in choices ? choices[game as keyof typeof choices] : null;
  return (
    <>
      {choice && (
        <>
          <Text style={s.kicker}>{choice.title}</Text>
          <View accessibilityRole="radiogroup" accessibilityLabel={choice.title} style={s.wrap}>
            {choice.all
              .filter(({ value }) => isHost || value === choice.now)
              .map(({ value, label }) => (
                <Chip key={value} radio label={label} on={value === choice.now} disabled={!isHost} onPress={() => value !== choice.now && tx({ type: 'settings', [choice.name]: value })} />
              ))}
          </View>
        </>
      )}
      <GameLangPicker game={game} lang={lang} onChange={setLang} />
    </>
  );
}

const useStyles = makeCouplesStyles(() => ({
  two: { gap: 4, paddingVertical: 10 },
  plate: { padding: 6, borderRadius: 16, backgroundColor: '#FFFFFF' },
}));
