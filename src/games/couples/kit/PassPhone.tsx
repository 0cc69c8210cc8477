import { StyleSheet, Text } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { HANDOVER } from '@/games/pass-the-phone/matchPictures';
import { Image } from '@/platform/image';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Btn } from './Btn';
import { Rise } from './Rise';
import { cpPlay } from './sounds';
import { useSSheet } from './theme';
import { Tile } from './Tile';

interface PassPhoneProps {
  /** Who takes the phone. */
  to: string;
  /** What awaits them; nobody else may look. */
  note?: string;
  /** They hold it already: it is their own, and a link brought them here. */
  theirs?: boolean;
  onReady: () => void;
}

/** Between two secrets. */
export function PassPhone({ to, note, theirs = false, onReady }: PassPhoneProps) {
  const s = useSSheet();
  // It comes under the finger that has just chosen in secret.
  const pointerEvents = useArrivalTouch();
  const ready = () => {
    cpPlay('pass');
    onReady();
  };
  return (
    <Rise live style={s.card}>
      {theirs ? <Tile icon="device" hue="plum" size={64} /> : <Image source={HANDOVER} contentFit="contain" style={styles.hands} {...HIDDEN_ART} />}
      <Text role="heading" style={[s.big, s.centred]}>{theirs ? `Your turn, ${to}` : `Pass the phone to\n${to}`}</Text>
      {!!note && <Text style={[s.body, s.centred]}>{note}</Text>}
      <Btn label={`I'm ${to} — ready`} onPress={ready} style={{ pointerEvents }} />
    </Rise>
  );
}

const styles = StyleSheet.create({ hands: { alignSelf: 'stretch', height: 132 } });
