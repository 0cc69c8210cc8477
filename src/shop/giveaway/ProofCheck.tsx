/*
 * Repeats a draw on the phone from its published proof and shows which of three claims hold. A
 * press runs verify through alone; checkProof fetches the proof, reshapes it for verifyDraw and
 * adds the user's own entries. The answer lands in check, which decides whether the panel is shown
 * and what the button says. A failure ends in a toast and leaves no panel.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { C, F, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { entriesWord } from '../drops/productDropRules';
import { GiveawayApi } from './GiveawayApi';
import { verifyDraw } from './rules/draw';
import { sha256HexJs } from './rules/sha256';

/**
 * The four flags are taken from what verifyDraw returns, so a change to their types there carries
 * over to here.
 */
interface Check extends Pick<Awaited<ReturnType<typeof verifyDraw>>, 'ok' | 'seedMatches' | 'digestMatches' | 'picksMatch'> {
  /** The user's entries in the published list; null when they aren't in it. */
  included: number | null;
}

/**
 * Failures aren't handled here; they reach verify, which turns them into a toast.
 */
async function checkProof(giveawayId: string): Promise<Check> {
  const { seed, seedHash, entriesDigest, alternates, list, picks, myKey } = await GiveawayApi.proof(giveawayId);
  // All three are needed to repeat the draw. If one is missing it stops here, so an unpublished
  // proof isn't reported as a failed check.
  if (!seed || !seedHash || !entriesDigest) throw new Error('Proof not published yet');
  // The published list uses short keys, so k becomes userId and w becomes weight, and a pick's key
  // becomes userId as well. The same naming on both sides lets the new picks be compared with the
  // published ones.
  const { ok, seedMatches, digestMatches, picksMatch } = await verifyDraw({
    seed,
    seedHash,
    alternates,
    sha256Hex: sha256HexJs,
    entrants: list.map(({ k, w }) => ({ userId: k, weight: w })),
    expected: { entriesDigest, picks: picks.map(({ key, ticket }) => ({ userId: key, ticket })) },
  });
  // The nullish fallback keeps a listed weight of 0 apart from not being listed: 0 stays 0, while
  // no match for myKey gives null and the words 'You were not in this draw.'
  return { ok, seedMatches, digestMatches, picksMatch, included: list.find(({ k }) => k === myKey)?.w ?? null };
}

/** Draws again on the phone and tells whether the published winner holds. On a dark page. */
export function ProofCheck({ giveawayId }: { giveawayId: string }) {
  const [check, setCheck] = useState<Check | null>(null);
  const { busy, alone } = useAlone();

  const verify = async () => {
    haptic.tap();
    // The earlier answer goes first, so an old verdict isn't on show while the new check runs or
    // after it fails.
    setCheck(null);
    try {
      const result = await checkProof(giveawayId);
      setCheck(result);
      if (result.ok) haptic.success();
      else haptic.error();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not verify'));
    }
  };

  // Each text is worded as a true claim beginning with a capital. When it fails, the first letter
  // is lowered behind a prefix: 'The seed is…' becomes 'Not so: the seed is…'. The text is also
  // the React key, so the texts must differ.
  const parts: [holds: boolean, text: string][] = check
    ? [
        [check.seedMatches, 'The seed is the one promised before entries opened'],
        [check.digestMatches, 'The list of entries is the one that was drawn from'],
        [check.picksMatch, 'The same draw gives the same winner'],
      ]
    : [];
  // The panel's colour follows check.ok, while each line's icon and wording follow its own flag.
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        Was it fair?
      </Text>
      <Text style={styles.line}>Your phone can repeat the whole draw from what was published.</Text>
      {check && (
        <View aria-live="polite" style={[styles.result, check.ok ? styles.good : styles.bad]}>
          {parts.map(([holds, text]) => (
            <View key={text} style={styles.part}>
              <Icon name={holds ? 'check-circle' : 'warning'} size={17} color={C.white} />
              <Text style={[styles.partText, styles.fill]}>{holds ? text : `Not so: ${text.charAt(0).toLowerCase()}${text.slice(1)}`}</Text>
            </View>
          ))}
          <Text style={styles.partText}>{check.included === null ? 'You were not in this draw.' : `You were in it with ${check.included} ${entriesWord(check.included)}.`}</Text>
        </View>
      )}
      <Button3D label={check ? 'CHECK AGAIN' : 'CHECK THE DRAW'} tone="white" loading={busy} onPress={() => void alone(verify)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
  title: { ...typo.title3, color: C.white },
  line: { fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: 'rgba(255,255,255,0.78)' },
  result: { gap: 8, padding: 12, borderRadius: radius.md },
  good: { backgroundColor: 'rgba(65,166,21,0.4)' },
  bad: { backgroundColor: 'rgba(232,48,58,0.45)' },
  part: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  partText: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, fontVariant: ['tabular-nums'], color: C.white },
});
