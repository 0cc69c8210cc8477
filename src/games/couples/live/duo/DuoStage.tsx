/*
 * Picks the screen for this phone from the room state: result, waiting or deck, and nothing when
 * no duo game is on.
 */
import { Body } from '../../kit/Body';
import { AnswerDeck } from './AnswerDeck';
import { type DuoProps, playsNow, roundPhase } from './duoNames';
import { DuoResult } from './DuoResult';
import { RoundHeader } from './RoundHeader';
import { Reactions } from '../Reactions';
import { SealDeck } from './SealDeck';
import { Waiting } from './Waiting';

/** A duo game on one of its two phones. */
export function DuoStage({ v, ...rest }: Omit<DuoProps, 'duo'>) {
  const { duo } = v;
  if (!duo) return null;
  const props: DuoProps = { v, duo, ...rest };
  const header = <RoundHeader v={v} duo={duo} myId={rest.myId} />;
  // Needs both the phase and the result itself; a result phase without data falls through to the
  // checks below.
  if (roundPhase(v) === 'result' && duo.result) return <DuoResult {...props} result={duo.result} header={header} />;
  if (!playsNow(v, duo, rest.myId)) {
    return (
      <Body footer={<Reactions path={rest.path} tx={rest.tx} />}>
        {header}
        <Waiting {...props} />
      </Body>
    );
  }
  // Chosen as a component, not called as a function, so each deck keeps its own hooks.
  const Deck = duo.mode === 'seal' ? SealDeck : AnswerDeck;
  return <Deck {...props} header={header} />;
}
