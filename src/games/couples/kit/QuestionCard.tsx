import type { ReactNode } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { F } from '@/ui/tokens';
import type { CouplesArtKind } from '../stage/togetherLook';
import { ART_HEIGHT, ArtPlate, GRAND_HEIGHT } from './ArtPlate';
import { CardSpeaker } from './CardSpeaker';
import { Rise } from './Rise';
import { makeCouplesStyles } from './theme';

interface QuestionCardProps {
  /** Whose it is, and where in the round. */
  kicker: string;
  text: string;
  /** A new card arrives anew. */
  id: string | number;
  /** #RRGGBB */
  edge?: string;
  speak?: boolean;
  /** Drawn above the words where a phone is tall enough. */
  art?: CouplesArtKind;
  /** Few answers follow: a small phone has room for the drawing, too, unless its letters are large. */
  roomy?: boolean;
  children?: ReactNode;
}

/** What a couple's game asks. */
export function QuestionCard({ kicker, text, id, edge, speak = true, art, roomy = false, children }: QuestionCardProps) {
  const s = useStyles();
  const { height, fontScale } = useWindowDimensions();
  return (
    <Rise key={id} live style={[s.card, !!edge && { borderColor: edge, borderTopColor: edge }]}>
      {art && (height >= ART_HEIGHT || (roomy && fontScale < 1.3)) && <ArtPlate kind={art} />}
      {children}
      <Text {...dense} style={s.kicker}>
        {kicker}
      </Text>
      <Text role="heading" style={height >= GRAND_HEIGHT ? [s.text, s.grand, tallScript(text, 30)] : [s.text, tallScript(text, 23)]}>
        {text}
      </Text>
      {speak && (
        <View style={s.speaker}>
          <CardSpeaker text={text} />
        </View>
      )}
    </Rise>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  card: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 10,
    padding: 18,
    borderRadius: 26,
    borderWidth: 1,
    borderColor: c.line,
    borderTopColor: c.lineHi,
    backgroundColor: c.glass,
  },
  kicker: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, letterSpacing: 1, textTransform: 'uppercase', textAlign: 'center', color: c.rose },
  text: { fontFamily: F.displayBold, fontSize: 23, lineHeight: 30, letterSpacing: -0.4, textAlign: 'center', color: c.text },
  grand: { fontSize: 30, lineHeight: 37 },
  speaker: { alignSelf: 'center' },
}));
