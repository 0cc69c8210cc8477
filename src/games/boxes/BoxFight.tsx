import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { toast } from '@/ui/layers/toastStore';
import { DuelPage } from '../arcade/duel/DuelPage';
import { leaveScreen } from '../rooms/exit/leaveScreen';
import { parseBoxSize } from './boxGrid';
import { BoxFightMatch } from './BoxFightMatch';
import { BoxFightStart } from './BoxFightStart';
import { cleanName, decodeMoves, UNNAMED } from './boxLink';
import { linkSeat } from './linkSeats';
import type { BoxSetup } from './useBoxMatch';

interface LinkParams {
  m?: string;
  a?: string;
  b?: string;
  n?: string;
}

/** The game that a friend sent, if the link holds one. Whoever they didn't know by name yet gets theirs. */
function sentGame({ m, a, b, n }: LinkParams, username: string): BoxSetup | null {
  const game = m === undefined ? null : decodeMoves(m, parseBoxSize(n));
  if (!game) return null;
  const seat = linkSeat(game);
  const [first, second] = [cleanName(a, 'Player 1'), cleanName(b, 'Player 2')];
  const own = (name: string) => (name === UNNAMED ? cleanName(username, name) : name);
  if (seat === null) return { mode: 'link', level: 'normal', names: [first, second], seat, game };
  return { mode: 'link', level: 'normal', names: seat === 0 ? [own(first), second] : [first, own(second)], seat, game };
}

/** Dots and boxes on one phone, or from phone to phone by link. */
export function BoxFight() {
  const { m, a, b, n } = useLocalSearchParams<Record<keyof LinkParams, string>>();
  // The next link of a game finds its board still open.
  return <Fight key={`${n}:${m}`} link={{ m, a, b, n }} />;
}

function Fight({ link }: { link: LinkParams }) {
  const username = useSession().me?.username ?? '';
  const [setup, setSetup] = useState(() => sentGame(link, username));
  const broken = link.m !== undefined && setup === null;
  useEffect(() => {
    if (broken) toast.info('That link holds no game. Ask for it again.', '🔗');
    // Only as it opens: leaving a game for the start page breaks nothing.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  if (setup) return <BoxFightMatch setup={setup} onLeave={() => setSetup(null)} />;
  return (
    <DuelPage>
      <BoxFightStart onBegin={setSetup} onLeave={leaveScreen} />
    </DuelPage>
  );
}
