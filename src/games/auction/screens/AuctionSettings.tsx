/*
 * Shows the room's auction settings in the lobby and lets the host change them. Each control sends
 * a small patch through change from useRoomSettings, holding just the fields it touches. Guests
 * see the same controls disabled. Lots of the players' own take another path: AddLot posts them
 * through AuctionApi with the room code, and the list shown above it is read back from the room.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { AUCTION, floor } from '@/games/auction-kit/auctionLook';
import { Choice, Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { juice } from '@/motion/juice';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { useAlone } from '@/ui/useAlone';
import { AuctionApi } from '../AuctionApi';
import { DESI_PACKS, RESET_CHOICES, SQUAD_CHOICES } from '../auctionView';
import { MODES } from './auctionHow';
import type { AuctionLiveRoom } from './useAuctionRoom';

/**
 * Each emoji serves as its own React key and as the selected value, so the list must hold no
 * duplicates. The first one is selected at the start.
 */
const LOT_EMOJIS = ['🎁', '🥟', '🎵', '📱', '🍕', '🛵', '☕', '🎮', '👟', '🧸', '🍫', '🪑', '🛏️', '🎤', '📸', '🍿'] as const;
/**
 * Keyed by milliseconds. Every value in RESET_CHOICES needs an entry here, because CLOCKS asserts
 * that the label exists and a new choice without one would show undefined.
 */
const RESET_LABELS: Record<number, string> = { 5000: 'Turbo 5s', 7000: 'Normal 7s', 10_000: 'Chill 10s' };

/**
 * The id is widened to string, so the options fit a pack setting that is typed more loosely than
 * the list of known packs.
 */
const PACKS = DESI_PACKS.map(({ id, label, emoji }) => ({ value: id as string, label: `${emoji} ${label}` }));
const CLOCKS = RESET_CHOICES.map((value) => ({ value: value as number, label: RESET_LABELS[value]! }));
const AUCTIONEERS = [
  { value: 'auto' as const, label: 'Automatic' },
  { value: 'host' as const, label: 'The host' },
];
/**
 * The switch works with numbers while the setting is a boolean: Number(rtm) turns true into 1 on
 * the way in, and on === 1 turns it back on the way out.
 */
const MATCHES = [
  { value: 1, label: 'On' },
  { value: 0, label: 'Off' },
];

/** What is sold, to how many places, and who holds the hammer. */
export function AuctionSettings({ live }: { live: AuctionLiveRoom }) {
  const { settings: room, custom, code } = live.room!;
  const { settings, change } = useRoomSettings(room, live.send);
  // Locks the settings for guests only. The form for own lots does not look at it, so everybody in
  // the room may add lots.
  const off = !live.isHost;
  // The sizes on offer depend on the mode, which is why a change of mode below sends a squadSize
  // too: the first choice of the new mode. Sending the mode alone could leave a size that the new
  // mode does not offer.
  const sizes = SQUAD_CHOICES[settings.mode].map((value) => ({ value, label: String(value) }));
  // If the stored size is not among the choices of this mode, the first choice is highlighted.
  // This concerns the display alone; nothing is sent until somebody picks a size.
  const size = SQUAD_CHOICES[settings.mode].includes(settings.squadSize) ? settings.squadSize : sizes[0]!.value;
  return (
    <View style={styles.box}>
      <Choice
        label="What is sold"
        value={settings.mode}
        options={MODES}
        disabled={off}
        onChange={(mode) => change(() => ({ mode, squadSize: SQUAD_CHOICES[mode][0]! }))}
      />
      {settings.mode === 'desi' && <Choice label="Pack" value={settings.pack} options={PACKS} disabled={off} onChange={(pack) => change(() => ({ pack }))} />}
      <Label text="PLACES IN A SQUAD" />
      <Segmented label="Places in a squad" value={size} options={sizes} disabled={off} onChange={(squadSize) => change(() => ({ squadSize }))} />
      <Label text="BID CLOCK" />
      <Segmented label="Bid clock" value={settings.resetMs} options={CLOCKS} disabled={off} onChange={(resetMs) => change(() => ({ resetMs }))} />
      <Label text="AUCTIONEER" />
      <Segmented label="Auctioneer" value={settings.auctioneer} options={AUCTIONEERS} disabled={off} onChange={(auctioneer) => change(() => ({ auctioneer }))} />
      <Label text="RIGHT TO MATCH" />
      <Segmented label="Right to match" value={Number(settings.rtm)} options={MATCHES} disabled={off} onChange={(on) => change(() => ({ rtm: on === 1 }))} />
      {settings.mode !== 'ipl' && (
        <>
          <Label text={`YOUR OWN LOTS · ${custom.length}`} />
          {custom.length > 0 && <Text style={floor.dim}>{custom.map(({ emoji, title, by }) => `${emoji} ${title}${by ? ` (${by})` : ''}`).join(' · ')}</Text>}
          <AddLot code={code} />
        </>
      )}
    </View>
  );
}

/**
 * Caps font scaling at 1.3 times, so large system text cannot blow up these small captions.
 */
const Label = ({ text }: { text: string }) => (
  <Text maxFontSizeMultiplier={1.3} style={styles.label}>
    {text}
  </Text>
);

/**
 * Keeps the picture and the typed name locally until the lot is posted. The keyboard's done key
 * and the ADD button both run add through the same alone, whose busy flag drives the button's
 * spinner.
 */
function AddLot({ code }: { code: string }) {
  const [emoji, setEmoji] = useState<string>(LOT_EMOJIS[0]);
  const [typed, setTyped] = useState('');
  const { busy, alone } = useAlone();
  const add = async () => {
    const title = typed.trim();
    // Counted after trimming, so "  ab " has two characters and is refused, while "abc" passes.
    // Nothing is sent in the refused case and the text stays for editing.
    if (title.length < 3) {
      haptic.warn();
      toast.info('Give the lot a name (3+ letters).', '✍️');
      return;
    }
    try {
      await AuctionApi.addLots(code, [{ emoji, title }]);
      // The field can still be edited while the request runs. It is cleared only if it holds the
      // name just sent: after sending "Samosa", a field that now says "Samosa box" is kept.
      setTyped((now) => (now.trim() === title ? '' : now));
      juice.pop();
    } catch (error) {
      // The typed name is left alone on failure, so the player can try again without retyping it.
      haptic.error();
      toast.err(failureText(error, 'Could not add that lot'));
    }
  };
  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="radiogroup" aria-label="Picture of the lot" contentContainerStyle={styles.emojis}>
        {LOT_EMOJIS.map((each) => (
          <PressScale key={each} role="radio" aria-label={each} aria-checked={each === emoji} feedback="tick" onPress={() => setEmoji(each)} style={[styles.emoji, each === emoji && styles.on]}>
            <Text allowFontScaling={false} style={styles.sign}>
              {each}
            </Text>
          </PressScale>
        ))}
      </ScrollView>
      <View style={styles.row}>
        <TypingInput
          aria-label="Name of the lot"
          placeholder="Rohit’s window seat"
          placeholderTextColor="rgba(255,255,255,0.6)"
          maxLength={40}
          returnKeyType="done"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => void alone(add)}
          style={styles.field}
        />
        <Button3D label="ADD" loading={busy} onPress={() => void alone(add)} style={styles.add} />
      </View>
    </>
  );
}

/**
 * The unselected emoji has a transparent border of the same width as the gold one, so selecting it
 * changes the colour and not the size.
 */
const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 4 },
  label: { marginTop: 4, fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: AUCTION.gold },
  emojis: { gap: 6 },
  emoji: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, borderWidth: 2, borderColor: 'transparent', backgroundColor: AUCTION.card2 },
  on: { borderColor: AUCTION.gold },
  sign: { fontSize: 22 },
  row: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, minWidth: 0, height: 50, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: AUCTION.card2, fontFamily: F.heavy, fontSize: 16, color: '#FFFFFF' },
  add: { width: 88 },
});
