import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { fmtPoints, unitFor } from '@/core/play/pointsText';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { Avatar } from '@/ui/Avatar';
import { F, radius } from '@/ui/tokens';
import { packOf } from './packOf';
import type { GuessPlayer, GuessResult } from '../guessState';
import { ChoicePad } from './ChoicePad';
import { FocalCard } from './FocalCard';
import { PointsBurst } from './PointsBurst';
import { TextPad } from './TextPad';
import type { GuessRoom } from './useGuessRoom';

interface QuestionStageProps {
  room: GuessRoom;
  /** The server's clock less the phone's. */
  offset: number;
  myId: string;
  answer: string | null;
  answered: readonly string[];
  onAnswer: (text: string) => void;
}

/** The card and what one does about it, then the answer and what it was worth. */
export function QuestionStage({ room, offset, myId, answer, answered, onAnswer }: QuestionStageProps) {
  const { question, reveal, round, total, phase, seats, players, games, endsAt } = room;
  if (!question) return null;
  const shown = phase === 'reveal' ? reveal : null;
  const mine = shown?.results.find(({ id }) => id === myId);
  const plays = seats.some(({ id }) => id === myId);
  return (
    <View style={styles.stage}>
      <FocalCard
        q={question}
        round={round}
        total={total}
        reveal={shown?.answer ?? null}
        colors={packOf(room).colors}
        speaker={<SpeakerButton key={`${games}/${round}`} text={question.clue} style={styles.speaker} />}
      />
      {shown ? (
        <>
          {mine && <PointsBurst points={mine.points} correct={mine.correct} />}
          <ScrollView style={styles.results} contentContainerStyle={styles.list}>
            {shown.results.map((result) => (
              <ResultRow
                key={result.id}
                result={result}
                player={players.find(({ id }) => id === result.id)}
                isMe={result.id === myId}
                photo={seats.find(({ id }) => id === result.id)?.photo}
              />
            ))}
          </ScrollView>
        </>
      ) : (
        <>
          {!plays ? (
            <Text style={styles.watching}>You’re watching. You play from the next match on.</Text>
          ) : question.kind === 'choice' ? (
            <ChoicePad
              key={`${games}/${round}`}
              options={question.options}
              picked={answer === null ? null : question.options.indexOf(answer)}
              disabled={answer !== null}
              onPick={(i) => onAnswer(question.options[i]!)}
            />
          ) : answer === null ? (
            <TextPad
              key={`${games}/${round}`}
              numeric={question.kind === 'estimate'}
              unit={question.kind === 'estimate' ? question.unit : ''}
              until={endsAt - offset}
              onSubmit={onAnswer}
            />
          ) : (
            <View style={styles.locked}>
              <Text style={styles.lockedKicker}>LOCKED IN</Text>
              <Text numberOfLines={2} style={styles.lockedText}>
                {answer} {question.kind === 'estimate' && question.unit}
              </Text>
            </View>
          )}
          <View accessible accessibilityLabel={`${answered.length} of ${seats.length} have answered`} style={styles.people}>
            {seats.slice(0, 8).map(({ id, name, photo }) => {
              const done = answered.includes(id);
              return (
                <View key={id} style={!done && styles.thinking}>
                  <Avatar seed={name} url={photo} size={28} />
                  {done && <Text style={styles.tick}>✓</Text>}
                </View>
              );
            })}
            <Text style={styles.count}>
              {answered.length}/{seats.length} locked in
            </Text>
          </View>
        </>
      )}
    </View>
  );
}

interface ResultRowProps {
  result: GuessResult;
  /** How they stand in the match. */
  player?: GuessPlayer;
  isMe: boolean;
  photo?: string | null;
}

function ResultRow({ result: { name, guess, points }, player, isMe, photo }: ResultRowProps) {
  const team = player?.team;
  return (
    <View style={[styles.row, isMe && styles.me]}>
      <Avatar seed={name} url={photo} size={26} />
      <View style={styles.said}>
        <View style={styles.who}>
          <Text numberOfLines={1} style={[styles.name, isMe && styles.onYellow]}>
            {isMe ? 'You' : name}
          </Text>
          {team && <Text style={[styles.name, styles.team, isMe && styles.onYellow]}> · Team {team}</Text>}
        </View>
        <Text numberOfLines={1} style={[styles.guess, isMe && styles.onYellow]}>
          {guess ?? 'no answer'}
        </Text>
      </View>
      {points > 0 && <Text style={[styles.points, isMe && styles.onYellow]}>+{points}</Text>}
      {player && (
        <Text style={[styles.points, styles.score, isMe && styles.onYellow]}>
          {fmtPoints(player.score)} {unitFor(player.score, 'pts')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, gap: 10, paddingHorizontal: 12, paddingTop: 6 },
  // Taller than the line that it stands in.
  speaker: { marginVertical: -9 },
  watching: { paddingVertical: 20, fontFamily: F.bold, fontSize: 15, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  locked: { alignItems: 'center', justifyContent: 'center', gap: 2, minHeight: 116, borderRadius: radius.md, backgroundColor: 'rgba(88,204,2,0.16)' },
  lockedKicker: { fontFamily: F.black, fontSize: 12, letterSpacing: 1.2, color: '#A5ED6E' },
  lockedText: { paddingHorizontal: 16, fontFamily: F.display, fontSize: 26, textAlign: 'center', color: '#FFFFFF' },
  people: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 34 },
  thinking: { opacity: 0.4 },
  tick: {
    position: 'absolute',
    right: -4,
    bottom: -3,
    width: 15,
    height: 15,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#58CC02',
    fontFamily: F.black,
    fontSize: 10,
    lineHeight: 15,
    textAlign: 'center',
    color: '#081216',
  },
  count: { flex: 1, fontFamily: F.heavy, fontSize: 13, textAlign: 'right', color: 'rgba(255,255,255,0.78)' },
  results: { flexGrow: 0, flexShrink: 1, borderRadius: radius.lg, backgroundColor: 'rgba(10,14,26,0.6)' },
  list: { padding: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 9, minHeight: 42, paddingHorizontal: 10, borderRadius: radius.sm },
  me: { backgroundColor: '#FFC21A' },
  said: { flex: 1, minWidth: 0 },
  who: { flexDirection: 'row' },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: '#FFFFFF' },
  team: { flexShrink: 0 },
  guess: { fontFamily: F.semi, fontSize: 13, lineHeight: 16, color: 'rgba(255,255,255,0.78)' },
  points: { fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'], color: '#FFC93C' },
  score: { minWidth: 68, textAlign: 'right', color: '#FFFFFF' },
  onYellow: { color: '#081216' },
});
