/*
 * Draws the card that brings a partner into the room, by WhatsApp, by a copied link, by the share
 * sheet or by a code to type. The link is built from the code; copying hands over the link alone,
 * while the other two send the whole message around it. WhatsApp falls back on the share sheet, so
 * both ways can end in openShareSheet.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { inviteUrl } from '@/games/rooms/roomLinks';
import { openWhatsApp } from '@/games/rooms/share/openWhatsApp';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toastStore';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { Btn } from '../kit/Btn';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { couplesInviteMessage } from '../registry';

/**
 * Plain strings throughout, so memo compares them by value and the card sits out a redraw of the
 * room while they stay equal.
 */
interface CouplesInviteProps {
  code: string;
  /** The game's name. */
  game: string;
  /**
   * May be missing; it goes to couplesInviteMessage as it is.
   */
  from?: string;
}

/**
 * A failed share turns into null and ends in silence, so a rejected share doesn't escape through
 * the void calls below. Only “copied” gets a toast, as the text then still has to be pasted
 * somewhere.
 */
async function openShareSheet(message: string): Promise<void> {
  // Whoever closes the sheet stays where they are.
  const outcome = await shareText(message).catch(() => null);
  if (outcome === 'copied') toast.ok('Invite copied. Paste it to your partner.', '📋');
}

/** In the app, else on its site, else wherever they like. */
export async function inviteOnWhatsApp(message: string): Promise<void> {
  // The sheet waits for WhatsApp's answer and opens only on a falsy one, so one tap doesn't offer
  // the invite twice.
  if (!(await openWhatsApp(message))) await openShareSheet(message);
}

/** How the partner finds the room. */
export const CouplesInvite = memo(function CouplesInvite({ code, game, from }: CouplesInviteProps) {
  const s = useSSheet();
  const styles = useStyles();
  const link = inviteUrl('couples', code);
  const message = couplesInviteMessage({ game, code, link, from });
  const copy = async () => {
    haptic.tap();
    // Success is felt and told only once the copy has worked; otherwise the first tap is all that
    // happens.
    if (!(await copyText(link))) return;
    haptic.success();
    toast.ok('Link copied. Paste it to your partner.', '📋');
  };
  const more = () => {
    haptic.tap();
    void openShareSheet(message);
  };
  const whatsapp = () => {
    haptic.tap();
    void inviteOnWhatsApp(message);
  };
  return (
    <View style={s.card}>
      <Text role="heading" style={[s.title, s.centred]}>
        Send this to your partner
      </Text>
      <PressScale feedback="none" accessibilityRole="button" accessibilityLabel="Invite on WhatsApp" onPress={whatsapp} style={styles.whatsapp}>
        <Icon name="channels" size={20} color="#06281A" weight="bold" />
        <Text {...fitOne()} style={styles.whatsappText}>
          Invite on WhatsApp
        </Text>
      </PressScale>
      <View style={s.row}>
        <Btn kind="ghost" icon="copy" label="Copy link" onPress={() => void copy()} style={s.grow} />
        <Btn kind="ghost" icon="share" label="More" a11y="More ways to share" onPress={more} style={s.grow} />
      </View>
      <View accessible accessibilityLabel={`Room code ${Array.from(code).join(' ')}`}>
        <Text style={[s.small, s.centred]}>No app yet? They can type the code</Text>
        <Text {...fitOne()} selectable style={styles.code}>
          {code}
        </Text>
      </View>
    </View>
  );
});

/**
 * The WhatsApp button keeps its greens in each scheme; only the room code takes its colour from c.
 */
const useStyles = makeCouplesStyles((c) => ({
  whatsapp: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 16, borderRadius: 16, backgroundColor: '#25D366', borderBottomWidth: 4, borderBottomColor: '#128C4B' },
  whatsappText: { flexShrink: 1, fontFamily: F.heavy, fontSize: 17, color: '#06281A' },
  code: { fontFamily: F.displayBold, fontSize: 30, lineHeight: 38, letterSpacing: 6, textAlign: 'center', color: c.text },
}));
