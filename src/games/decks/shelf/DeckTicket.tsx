/*
 * Draws one deck as a card that can be opened by a tap or, through the pill, played with friends.
 * The card body and the Play button share open, which picks the route by the deck: couples-like
 * ones go straight to onePhoneHref, while others are first noted with recordPlay and then opened
 * at the ticket's own href.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LookGlyph } from '@/channels/appearance/LookGlyph';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { recordPlay } from '../../catalogue/recentPlays';
import { isCouplesLike } from '../open/canPlayLive';
import { onePhoneHref } from '../open/playedDeck';
import { PlayWithFriendsPill } from '../open/PlayWithFriends';
import type { DeckTicketData } from './ticketOf';

/** One deck of a list: tap it to play. */
export const DeckTicket = memo(function DeckTicket({ ticket }: { ticket: DeckTicketData }) {
  // Words, colour and route come ready from ticketOf; deck itself is needed only to choose the way
  // in and for the pill.
  const { deck, emoji, name, desc, meta, color, href, cover } = ticket;
  // The couples branch returns before recordPlay and must stay first, or such a deck would be
  // noted among the recent plays.
  const open = () => {
    // What two people play stays between them.
    if (isCouplesLike(deck)) return pushOnce(onePhoneHref(deck) as Href);
    // Only the route and the look are noted, not the cards.
    recordPlay({ href, title: name, emoji, color });
    pushOnce(href as Href);
  };
  // The footer lies beside the large press area, not inside it, so the pill can take its own taps.
  // Play does the same as that area and is hidden from screen readers, which would otherwise
  // announce the action twice.
  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <PressScale accessibilityLabel={`Play ${name}. ${desc}. ${meta}`} onPress={open} style={styles.main}>
        <View style={styles.art}>
          <LookGlyph emoji={emoji} image={cover ?? undefined} size={48} />
        </View>
        <View style={styles.words}>
          <Text {...fitLines(2, 0.8)} style={[styles.name, tallScript(name, 19)]}>
            {name}
          </Text>
          <Text {...dense} numberOfLines={2} style={[styles.desc, tallScript(desc, 13.5)]}>
            {desc}
          </Text>
        </View>
      </PressScale>
      <View style={styles.foot}>
        <Text {...dense} numberOfLines={1} style={styles.meta}>
          {meta}
        </Text>
        <PlayWithFriendsPill deck={deck} tone="light" />
        <PressScale aria-hidden onPress={open} style={styles.play}>
          <Text {...dense} style={styles.playText}>
            Play
          </Text>
        </PressScale>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 8, marginHorizontal: 16, marginBottom: 10, padding: 12, borderRadius: radius.xl, borderWidth: 1, borderBottomWidth: 5, borderColor: '#D3BDF2' },
  main: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  art: { width: 76, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.75)' },
  words: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: F.display, fontSize: 19, lineHeight: 23, letterSpacing: -0.3, color: C.ink },
  desc: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: '#3B4549' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 8, rowGap: 4 },
  meta: { flexGrow: 1, flexShrink: 1, fontFamily: F.heavy, fontSize: 12.5, color: '#3B4549' },
  play: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 17, borderRadius: 22, backgroundColor: C.ink },
  playText: { fontFamily: F.black, fontSize: 14, color: C.white },
});
