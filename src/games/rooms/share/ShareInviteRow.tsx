import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, type IconProps } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius } from '@/ui/tokens';
import { copyInviteLink, type RoomToShare, shareInviteSheet, shareToWhatsApp } from './inviteShare';

interface ShareInviteRowProps {
  share: RoomToShare;
  /** Of text and icon on the two outlined buttons. */
  color: string;
  line: string;
}

const WHATSAPP = '#25D366';

/** Three ways out of the app for an invitation. */
export function ShareInviteRow({ share, color, line }: ShareInviteRowProps) {
  const outlined = { color, style: { borderColor: line } };
  return (
    <View role="toolbar" style={styles.row}>
      <Way icon="chat" label="WhatsApp" spoken="Share invite on WhatsApp" onPress={() => void shareToWhatsApp(share)} color={C.ink} weight="fill" style={styles.whatsApp} />
      <Way icon="link" label="Copy link" spoken="Copy invite link" onPress={() => void copyInviteLink(share)} {...outlined} />
      <Way icon="share" label="Share…" spoken="Share invite link" onPress={() => void shareInviteSheet(share)} {...outlined} />
    </View>
  );
}

interface WayProps extends Pick<IconProps, 'weight'> {
  icon: IconName;
  label: string;
  spoken: string;
  color: string;
  onPress: () => void;
  style: ViewStyle;
}

const Way = ({ icon, label, spoken, color, weight, onPress, style }: WayProps) => (
  <PressScale scaleTo={0.95} feedback="none" accessibilityRole="button" accessibilityLabel={spoken} onPress={onPress} style={[styles.button, style]}>
    <Icon name={icon} size={16} color={color} weight={weight} />
    <Text {...fitOne(0.8)} style={[styles.label, { color }]}>
      {label}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: radius.md,
    borderWidth: 1.5,
  },
  whatsApp: { backgroundColor: WHATSAPP, borderColor: WHATSAPP },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13 },
});
