/*
 * Lists a finished round card by card, with a mark for match or no match. The caller works out the
 * rows and the matches; nothing is compared here. The page's back control and the footer button
 * share one `onBack`, so both lead to the same place.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { F } from '@/ui/tokens';
import { Btn } from '../kit/Btn';
import { CouplesPage } from '../kit/CouplesPage';
import { Rise } from '../kit/Rise';
import { makeCouplesStyles, useCP, useCT } from '../kit/theme';

export interface AnswerRow {
  /**
   * Doubles as the React key of its row, so two rows in one list must not have the same text.
   */
  question: string;
  /** Partner A's line first: who, and what they said. */
  lines: readonly [who: string, said: string][];
  /**
   * Drives the border, the icon and the spoken label together, so the mark doesn't depend on
   * colour alone.
   */
  match: boolean;
}

/** Every card of a round with what both said. */
export function AnswerRows({ title, rows, onBack }: { title: string; rows: readonly AnswerRow[]; onBack: () => void }) {
  const s = useStyles();
  const { a, b } = useCP();
  const c = useCT();
  return (
    <CouplesPage title={title} subtitle="Only on this phone" onBack={onBack} footer={<Btn kind="secondary" label="Back to the result" onPress={onBack} />}>
      {rows.map(({ question, lines, match }, i) => (
        <Rise key={question} delay={120 + 70 * i} style={[s.row, match && s.match]}>
          <View style={s.head}>
            <Text style={s.question}>{question}</Text>
            <View accessible accessibilityLabel={match ? 'Match' : 'No match'} style={[s.mark, match && s.ticked]}>
              <Icon name={match ? 'check' : 'close'} size={14} color={match ? c.ink : c.sub} weight="bold" />
            </View>
          </View>
          {lines.map(([who, said], k) => (
            <Text key={who} style={s.line}>
              <Text style={{ fontFamily: F.bold, color: k === 0 ? a : b }}>{who}: </Text>
              {said}
            </Text>
          ))}
        </Rise>
      ))}
    </CouplesPage>
  );
}

/**
 * The matched background appends two hex digits of opacity to the rose colour, 14 being 20 of 255
 * or about 8%. That works only while `c.rose` is a six-digit hex string.
 */
const useStyles = makeCouplesStyles((c) => ({
  row: { gap: 4, padding: 14, borderRadius: 18, borderWidth: 1, borderColor: c.line, backgroundColor: c.glass },
  match: { borderColor: c.rose, backgroundColor: `${c.rose}14` },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  question: { flex: 1, minWidth: 0, fontFamily: F.bold, fontSize: 16, lineHeight: 21, color: c.text },
  mark: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: c.glass2 },
  ticked: { backgroundColor: c.rose },
  line: { fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: c.sub },
}));
