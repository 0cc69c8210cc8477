/*
 * Draws one partner as a row with face, name, and pills for host and readiness. The row is a
 * single element for screen readers, so its label has to say in words what the pills show.
 */
import { Text, View } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { F } from '@/ui/tokens';
import { fitOne } from '@/ui/fitText';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { Pill } from './Pill';

interface PartnerSlotProps {
  name: string;
  photo?: string | null;
  tone: string;
  host: boolean;
  /**
   * Three states: true and false each give a pill, undefined gives none. The lobby leaves it
   * undefined for the host, who starts the game and has no ready button.
   */
  ready?: boolean;
}

export function PartnerSlot({ name, photo, tone, host, ready }: PartnerSlotProps) {
  const s = useSSheet();
  const styles = useStyles();
  // Follows the same three states. A host without a ready state is read as "name, host", a waiting
  // guest as "name, not ready yet".
  const said = ready === undefined ? '' : ready ? ', ready' : ', not ready yet';
  return (
    <View accessible accessibilityLabel={`${name}${host ? ', host' : ''}${said}`} style={styles.row}>
      <View style={[styles.face, { borderColor: tone }]}>
        <Avatar seed={name} url={photo} size={40} />
      </View>
      <Text {...fitOne()} style={[styles.name, s.grow]}>
        {name}
      </Text>
      {host && <Pill label="Host" />}
      {ready !== undefined && (ready ? <Pill rose icon="check" label="Ready" /> : <Pill label="Not ready" />)}
    </View>
  );
}

/**
 * The 46 point ring less a border of 3 on both sides leaves exactly 40, the size of the avatar.
 */
const useStyles = makeCouplesStyles((c) => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10 },
  face: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 23, borderWidth: 3, backgroundColor: c.glass2 },
  name: { fontFamily: F.bold, fontSize: 16, color: c.text },
}));
