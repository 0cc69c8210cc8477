import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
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
  const outlined = [styles.button, { borderColor: line }];
  const label = [styles.label, { color }];
  return (
    <View role="toolbar" style={styles.row}>
      <PressScale
        scaleTo={0.95}
        feedback="none"
        accessibilityRole="button"
        accessibilityLabel="Share invite on WhatsApp"
        onPress={() => void shareToWhatsApp(share)}
        style={[styles.button, styles.whatsApp]}
      >
        <Icon name="chat" size={16} color={C.ink} weight="fill" />
        <Text {...fitOne(0.8)} style={[styles.label, styles.onGreen]}>
          WhatsApp
        </Text>
      </PressScale>
      <PressScale
        scaleTo={0.95}
        feedback="none"
        accessibilityRole="button"
        accessibilityLabel="Copy invite link"
        onPress={() => void copyInviteLink(share)}
        style={outlined}
      >
        <Icon name="link" size={16} color={color} />
        <Text {...fitOne(0.8)} style={label}>
          Copy link
        </Text>
      </PressScale>
      <PressScale
        scaleTo={0.95}
        feedback="none"
        accessibilityRole="button"
        accessibilityLabel="Share invite link"
        onPress={() => void shareInviteSheet(share)}
        style={outlined}
      >
        <Icon name="share" size={16} color={color} />
        <Text {...fitOne(0.8)} style={label}>
          Share…
        </Text>
      </PressScale>
    </View>
  );
}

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
  onGreen: { color: C.ink },
});
