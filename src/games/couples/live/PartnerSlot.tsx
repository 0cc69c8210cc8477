import { Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { fitOne } from '@/ui/fitText';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { Pill } from './Pill';

interface PartnerSlotProps {
  name: string;
  emoji: string;
  tone: string;
  host: boolean;
  ready?: boolean;
}

export function PartnerSlot({ name, emoji, tone, host, ready }: PartnerSlotProps) {
  const s = useSSheet();
  const styles = useStyles();
  const said = ready === undefined ? '' : ready ? ', ready' : ', not ready yet';
  return (
    <View accessible accessibilityLabel={`${name}${host ? ', host' : ''}${said}`} style={styles.row}>
      <View style={[styles.face, { borderColor: tone }]}>
        <Text maxFontSizeMultiplier={1.1} style={[styles.letter, { color: tone }]}>
          {emoji || (Array.from(name)[0] ?? '').toUpperCase()}
        </Text>
      </View>
      <Text {...fitOne()} style={[styles.name, s.grow]}>
        {name}
      </Text>
      {host && <Pill label="Host" />}
      {ready !== undefined && (ready ? <Pill rose icon="check" label="Ready" /> : <Pill label="Not ready" />)}
    </View>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10 },
  face: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, borderWidth: 2, backgroundColor: c.glass2 },
  letter: { fontFamily: F.black, fontSize: 17 },
  name: { fontFamily: F.bold, fontSize: 16, color: c.text },
}));
