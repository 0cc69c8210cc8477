/*
 * Shows the lobby of the auction: the chosen hero, one's own name, and the picker for industry,
 * hero and budget. There are two ways out to the room. Settings go through useRoomSettings and
 * live.send, while a new name goes through MovieAuctionApi with the room's code. What the card and
 * the name row show comes back from the room, so the room must have arrived before this is
 * mounted.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { floor } from '@/games/auction-kit/auctionLook';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { juice } from '@/motion/juice';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { useAlone } from '@/ui/useAlone';
import type { MaIndustry } from '../maMoney';
import { MovieAuctionApi } from '../MovieAuctionApi';
import { HeroPhoto } from './HeroPhoto';
import { HeroPicker } from './HeroPicker';
import { MA } from './maLook';
import type { MovieAuctionLive } from './useMovieAuction';

/** Whose films, with how much money, and under which name. */
export function MovieLobby({ live }: { live: MovieAuctionLive }) {
  const room = live.room!;
  // The name of the hero is read from the room and is not part of what gets changed below: picking
  // sends an id, and the card at the top follows when the room brings the name.
  const { budget, industry, actorId, actorName } = room.settings;
  // Each change is a function that returns just the fields to alter. A new industry also sets
  // actorId to null in the same change, so a hero picked under the former industry does not stay
  // chosen.
  const { settings, change } = useRoomSettings<{ budget: number; industry: MaIndustry; actorId: string | null }>({ budget, industry, actorId }, live.send);
  // Everybody sees the picker, but it is disabled for all but the host. Guests can still change
  // their own name, as NameRow does not depend on who hosts.
  return (
    <View style={styles.box}>
      <View style={styles.hero}>
        {actorName ? <HeroPhoto uri={null} name={actorName} size={52} ring={MA.gold} /> : <Text style={styles.nobody}>🦸</Text>}
        <View style={styles.words}>
          <Text numberOfLines={1} style={floor.title}>
            {actorName ?? 'No hero yet'}
          </Text>
          <Text numberOfLines={2} style={styles.gold}>
            {actorName ? 'Ten films go under the hammer' : live.isHost ? 'Pick one below' : 'The host picks one'}
          </Text>
        </View>
      </View>
      <NameRow code={live.code} name={room.seats.find(({ id }) => id === live.myId)?.name ?? ''} />
      <HeroPicker
        industry={settings.industry}
        actorId={settings.actorId}
        budget={settings.budget}
        disabled={!live.isHost}
        onIndustry={(next) => change(() => ({ industry: next, actorId: null }))}
        onActor={({ id }) => change(() => ({ actorId: id }))}
        onBudget={(purse) => change(() => ({ budget: purse }))}
      />
    </View>
  );
}

/** One's name on the paddle. */
function NameRow({ code, name }: { code: string; name: string }) {
  // Null means the name is merely shown; any string, even an empty one, means it is being edited.
  // Clearing the field therefore does not close it.
  const [typed, setTyped] = useState<string | null>(null);
  // The keyboard's done key and the SAVE button both start the saving through the same `alone`,
  // and busy puts the button into its loading state.
  const { busy, alone } = useAlone();
  const save = async () => {
    // The value cannot be null here, because saving is started from the edit row, which is drawn
    // only while there is a string.
    const wanted = typed!.trim();
    // Counted after trimming: " Al " passes with 2 letters, " A " is turned away with 1. The upper
    // end of 20 is kept by the field's maxLength, and trimming can only shorten.
    if (wanted.length < 2) {
      haptic.warn();
      toast.info('Names are 2–20 characters.', '✍️');
      return;
    }
    try {
      await MovieAuctionApi.rename(code, wanted);
      // Editing ends only once the rename has gone through. When it fails this line is skipped, so
      // the field stays open with the typed text, ready for another try.
      setTyped(null);
      juice.pop();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not change your name'));
    }
  };
  if (typed === null) {
    // Pressing starts the edit with the present name in the field, so a small correction needs no
    // retyping.
    return (
      <PressScale role="button" aria-label={`Your paddle says ${name}. Change it`} onPress={() => setTyped(name)} style={styles.name}>
        <Text numberOfLines={1} style={[floor.line, styles.words]}>
          Your paddle says <Text style={styles.strong}>{name}</Text>
        </Text>
        <Text style={styles.gold}>Change</Text>
      </PressScale>
    );
  }
  return (
    <View style={styles.edit}>
      <TypingInput
        aria-label="Your name"
        autoFocus
        maxLength={20}
        returnKeyType="done"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={() => void alone(save)}
        style={styles.field}
      />
      <Button3D label="SAVE" size="md" loading={busy} onPress={() => void alone(save)} style={styles.save} />
    </View>
  );
}

/**
 * A minWidth of 0 lets the flexible text and the field shrink below the width of their content, so
 * a long name is cut before it pushes "Change" or the button out of the row.
 */
const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 4 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderRadius: radius.lg, borderWidth: 1, borderColor: MA.line, backgroundColor: MA.card },
  nobody: { width: 52, fontSize: 36, lineHeight: 52, textAlign: 'center' },
  words: { flex: 1, minWidth: 0 },
  gold: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, color: MA.gold },
  strong: { fontFamily: F.black, color: '#FFFFFF' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 12, borderRadius: radius.sm, backgroundColor: MA.card2 },
  edit: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, minWidth: 0, height: 50, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: MA.card2, fontFamily: F.heavy, fontSize: 17, color: '#FFFFFF' },
  save: { width: 96 },
});
