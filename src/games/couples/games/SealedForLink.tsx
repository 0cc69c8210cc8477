/*
 * Closing page for a player who has voted alone: it names the partner and offers to send the link.
 * It holds no state and builds no link itself; the caller does that in `onSend` and decides when
 * to leave the page.
 */
import { Text } from 'react-native';
import { ArtPlate } from '../kit/ArtPlate';
import { Btn } from '../kit/Btn';
import { CouplesPage } from '../kit/CouplesPage';
import { Rise } from '../kit/Rise';
import { useSSheet } from '../kit/theme';
import type { CouplesArtKind } from '../stage/togetherLook';

interface SealedForLinkProps {
  /**
   * Heads the page, while `title` is the heading on the card.
   */
  game: string;
  art: CouplesArtKind;
  title: string;
  /** Who gets the link. */
  to: string;
  onSend: () => void;
  /**
   * Serves both the header's back control and the button under the card.
   */
  onBack: () => void;
}

/** One has answered alone; the other one is somewhere else. */
export function SealedForLink({ game, art, title, to, onSend, onBack }: SealedForLinkProps) {
  const s = useSSheet();
  return (
    <CouplesPage centred title={game} subtitle="By link" onBack={onBack}>
      <Rise live style={s.card}>
        <ArtPlate kind={art} />
        <Text role="heading" style={[s.title, s.centred]}>
          {title}
        </Text>
        <Text style={[s.body, s.centred]}>{`${to} answers the same ten, then sees where you two agree.`}</Text>
        <Btn icon="link" label={`Send it to ${to}`} onPress={onSend} />
      </Rise>
      <Btn kind="quiet" label="Back to games" onPress={onBack} />
    </CouplesPage>
  );
}
