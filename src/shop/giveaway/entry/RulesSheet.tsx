/*
 * Shows a giveaway's rules in a bottom sheet whose footer depends on the mode and on how the user
 * stands: a refusal, the consent with the free entry, a note that they are in already, or a button
 * to close. Entering sends the version of the rules on screen; success refreshes the giveaways and
 * passes the new total up. A 409 refreshes them too and tells the caller, whose newer `g` then
 * chooses the footer again. The consent lives in a component of its own, so it can be reset
 * without closing the sheet.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { ApiError } from '@/core/rest/ApiError';
import { celebrate } from '@/motion/Confetti';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { toast } from '@/ui/layers/toastStore';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { entriesWord } from '../../drops/productDropRules';
import { MarkdownLite } from '../../product/MarkdownLite';
import type { Giveaway } from '../giveaway';
import { GiveawayApi, refreshGiveaways } from '../GiveawayApi';
import { PrizeImage } from '../prize/PrizeImage';
import { Ineligible } from './Ineligible';

interface RulesSheetProps {
  g: Giveaway;
  /** With the free entry below the rules, or to read them alone. */
  mode: 'read' | 'enter';
  onClose: () => void;
  /** `total`: all entries that the user has now. */
  onEntered: (total: number) => void;
  /** The server knows better than `g` how the user stands. */
  onRefused?: () => unknown;
}

/**
 * Every mode other than `purchase_or_free` gets the purchase text, so a newly added mode would
 * land there as well. The cap stands in both: with 10 each ends in "Max 10 entries per person."
 */
const noticeOf = ({ entryMode, entriesPerItem, maxEntriesPerUser }: Giveaway): string =>
  entryMode === 'purchase_or_free'
    ? `No purchase necessary. A free entry counts the same as a purchase entry. Max ${maxEntriesPerUser} entries per person.`
    : `Purchase required: each item bought from this drop adds ${entriesPerItem} ${entriesWord(entriesPerItem)} at its normal price. Answer the skill question to confirm. Max ${maxEntriesPerUser} entries per person.`;

/** The official rules, and below them the free entry. */
export function RulesSheet({ g, mode, onClose, onEntered, onRefused }: RulesSheetProps) {
  const styles = useStyles();
  const { text, onPrimarySoft } = useColors();
  const { height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  // Hands `closeThen` a callback with a fixed order: the owner hears of the closing first, then
  // `then` runs. `Ineligible` uses it to push the settings screen, which would otherwise be opened
  // while the owner still counts this sheet as open.
  const leave = (then: () => void) =>
    frame.closeThen(() => {
      onClose();
      then();
    });
  const head = (
    <View style={styles.head}>
      <PrizeImage g={g} size={44} />
      <View style={styles.titles}>
        <Text style={styles.kicker}>OFFICIAL RULES</Text>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {g.prize.title} giveaway
        </Text>
      </View>
      <PressScale aria-label="Close" hitSlop={6} onPress={frame.close} style={styles.close}>
        <Icon name="close" size={16} color={text} />
      </PressScale>
    </View>
  );
  // The order of the checks matters. A refused user gets the reason even if `canEnterFree` is
  // true, and the free entry goes before the note about an earlier one. What is left ends at GOT
  // IT: reading alone, but also `enter` for an eligible user with neither a free entry to make nor
  // one already made.
  const footer = () => {
    if (mode === 'enter' && !g.eligibility.ok) return <Ineligible g={g} leave={leave} />;
    // The version as key makes React mount a new `FreeEntry` when the rules change, which sets
    // `agreed` back to false. Without it a tick given for version 1 would count for version 2.
    if (mode === 'enter' && g.canEnterFree) return <FreeEntry key={g.rulesVersion} g={g} onEntered={onEntered} onRefused={onRefused} />;
    if (mode === 'enter' && g.mine.enteredFree) return <Text style={styles.already}>You&apos;re already in with your free entry.</Text>;
    return <Button3D label="GOT IT" tone="white" onPress={frame.close} />;
  };
  // The sheet takes at most 88% of the window: 704 of a height of 800.
  return (
    <BottomSheet sheet={frame} closeLabel="Close rules" head={head} style={{ maxHeight: 0.88 * height }}>
      <ScrollView style={styles.rules} contentContainerStyle={styles.rulesText}>
        <View style={styles.notice}>
          <Icon name="shield" size={18} color={onPrimarySoft} />
          <Text style={styles.noticeText}>{noticeOf(g)}</Text>
        </View>
        <MarkdownLite text={g.rules} />
      </ScrollView>
      <View style={styles.footer}>{footer()}</View>
    </BottomSheet>
  );
}

function FreeEntry({ g, onEntered, onRefused }: Pick<RulesSheetProps, 'g' | 'onEntered' | 'onRefused'>) {
  const styles = useStyles();
  const { onPrimary } = useColors();
  const [agreed, setAgreed] = useState(false);
  const { busy, alone } = useAlone();

  const enter = async () => {
    try {
      // The version goes back exactly as it was parsed, number or string, so the acceptance names
      // the rules that were on screen.
      const { entries } = await GiveawayApi.enterFree(g.id, g.rulesVersion);
      haptic.party();
      sfx.play('coin');
      celebrate({ emojis: ['🎁', '🎟️', '✨'] });
      toast.win('Entered! Fingers crossed.', 'veera');
      refreshGiveaways();
      // This stands last because the caller may take the sheet away in it, as `useGiveawayFlow`
      // does by clearing its mode. The value is passed on as the user's total, not as the number
      // just added.
      onEntered(entries);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not enter'));
      // A conflict means that `g` is out of date, so both the cache and the caller are told. Other
      // failures leave the sheet and the tick as they are, and the user can press again.
      if (error instanceof ApiError && error.status === 409) {
        refreshGiveaways();
        onRefused?.();
      }
    }
  };
  return (
    <>
      <Pressable
        role="checkbox"
        aria-checked={agreed}
        aria-label={`I am ${g.minAge} or older, live in India and accept the official rules`}
        onPress={() => {
          haptic.tick();
          setAgreed(!agreed);
        }}
        style={styles.consent}
      >
        <View style={[styles.box, agreed && styles.ticked]}>{agreed && <Icon name="check" size={15} color={onPrimary} />}</View>
        <Text style={styles.consentText}>I&apos;m {g.minAge}+, live in India (not in an excluded state) and accept these rules.</Text>
      </Pressable>
      <Button3D label="ENTER FREE" size="lg" disabled={!agreed} loading={busy} onPress={() => void alone(enter)} />
    </>
  );
}

/**
 * `rules` doesn't grow but may shrink: short rules make a short sheet, and long ones scroll inside
 * the height limit while head and footer keep their place.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 18, paddingBottom: 12 },
  titles: { flex: 1, minWidth: 0 },
  kicker: { ...typo.overline, color: c.textMuted },
  title: { ...typo.headline, color: c.text },
  close: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18, backgroundColor: c.surface2 },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: radius.md, backgroundColor: c.primarySoft },
  noticeText: { flex: 1, fontFamily: F.bold, fontSize: 13.5, lineHeight: 19, color: c.onPrimarySoft },
  rules: { flexGrow: 0, flexShrink: 1 },
  rulesText: { gap: 18, paddingHorizontal: 18, paddingBottom: 18 },
  footer: { gap: 10, paddingHorizontal: 18, paddingTop: 10, borderTopWidth: 1, borderColor: c.divider },
  already: { ...typo.headline, paddingVertical: 12, textAlign: 'center', color: c.success },
  consent: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 7, borderWidth: 2, borderColor: c.inputBorder },
  ticked: { borderColor: c.primary, backgroundColor: c.primary },
  consentText: { flex: 1, fontFamily: F.medium, fontSize: 14, lineHeight: 19, color: c.textBody },
}));
