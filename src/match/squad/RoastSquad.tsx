/*
 * Shows where the user stands with Roast Squads: consent needed, free to join, waiting, or in a
 * squad, which SquadWeek then draws. The state comes from one useLoad entry under 'roast:squad',
 * and squadMode turns it into the mode that body switches on. Opting in or out writes the server's
 * answer straight into that entry, which redraws the screen. SquadWeek patches the same entry, so
 * the key has to stay the same in both places.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { toast } from '@/ui/layers/toast';
import { RefreshControl } from '@/ui/RefreshControl';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { usePoll } from '@/ui/usePoll';
import { MatchLine, MatchMessage } from '../MatchMessage';
import { RoastApi } from '../RoastApi';
import { squadMode } from '../roastSquad';
import { SquadWeek } from './SquadWeek';

/**
 * Applies to the waiting mode only; once a squad is there, SquadWeek runs its own poll.
 */
const POLL_MS = 5000;

const openPrivacy = () => pushOnce('/settings/privacy');

/** Four people who laugh alike, for one week. */
export function RoastSquad() {
  const styles = useStyles();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  // The ways to load have different users: silent serves the poll, refresh the pull gesture, and
  // reload is handed down to SquadWeek. mutate changes the cached state without asking the server.
  const { data, error, loading, refreshing, refresh, reload, silent, mutate } = useLoad('roast:squad', RoastApi.squad);
  // Stays null until the first data arrives, so no poll starts before that.
  const mode = data ? squadMode(data) : null;
  // Joining and cancelling share this one guard, so a tap on either is dropped while a request is
  // running.
  const { busy, alone } = useAlone();
  // Whoever waits here sees the squad come.
  usePoll(silent, POLL_MS, mode === 'waiting');

  // Serves both buttons: true joins and false cancels the waiting. The returned state replaces the
  // cached one, so the screen moves to its next mode without another load. If the request fails
  // the cache is untouched, and the same button stays there for another try.
  async function optIn(on: boolean): Promise<void> {
    haptic.thud();
    sfx.play('pop');
    try {
      const state = await RoastApi.squadOptIn(on);
      mutate(() => state);
      // Cancelling ends here, as the celebration is for joining.
      if (!on) return;
      haptic.success();
      celebrate({ shapes: 'mascot', count: 20 });
      toast.win('You are in! We will group you this week.');
    } catch (failure) {
      haptic.error();
      toast.err(failureText(failure, 'Could not update'));
    }
  }

  // The order of the checks matters. Missing data comes first, and an error is shown only when no
  // load is running, so a retry reads as loading. A squad comes before the mode, so its week is
  // shown whatever the mode says.
  function body(): ReactNode {
    if (!data) return <MatchLine>{error && !loading ? 'Could not load your squad.' : 'Loading…'}</MatchLine>;
    if (data.squad) return <SquadWeek squad={data.squad} endsAt={data.endsAt} reload={reload} />;
    switch (mode) {
      case 'consent_off':
        return (
          <MatchMessage rasa="adbhuta" title="Turn on recommendations" line="Squads group people by humour, which needs personalised recommendations.">
            <Button3D label="PRIVACY SETTINGS" onPress={openPrivacy} style={styles.wide} />
          </MatchMessage>
        );
      case 'join':
        return (
          <MatchMessage
            rasa="veera"
            title="Join a Roast Squad this week"
            line="4 people, same age group, same sense of humour. A squad chat, a daily prompt and a game night. Online only. Ends Sunday night unless you all vote to keep it."
          >
            <Text style={styles.small}>Your squad sees your username and profile photo in the squad chat.</Text>
            <Button3D label="COUNT ME IN" loading={busy} onPress={() => void alone(() => optIn(true))} style={styles.wide} />
          </MatchMessage>
        );
      case 'waiting':
        return (
          <MatchMessage rasa="veera" title="Finding your squad…" line="We group 4 people from your age group with the same humour. Usually within a few hours.">
            <Text style={styles.small}>Your squad sees your username and profile photo in the squad chat.</Text>
            <Button3D label="Cancel" tone="white" loading={busy} onPress={() => void alone(() => optIn(false))} style={styles.wide} />
          </MatchMessage>
        );
      // Catches every mode without a case of its own, so a state that this app can't draw still
      // gets a line of text.
      default:
        return <MatchLine>Roast Squads arrive with our next update.</MatchLine>;
    }
  }

  // The content and the refresh spinner are both moved down by the header's height, since the
  // header is drawn over the scroll view and would cover them.
  return (
    <View style={styles.screen}>
      <ScrollView
        contentContainerStyle={[styles.body, { paddingTop: top, paddingBottom: bottom + 24 }]}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
      >
        {body()}
      </ScrollView>
      <GlassHeader title="Roast Squad" subtitle="4 people, same humour, one week" fav={false} />
    </View>
  );
}

/**
 * flexGrow lets short content fill the height of the screen, while longer content can still
 * scroll.
 */
const useStyles = makeStyles((c) => ({
  screen: { flex: 1, backgroundColor: c.bg },
  body: { flexGrow: 1, gap: 14, paddingHorizontal: 16 },
  small: { ...typo.caption, textAlign: 'center', color: c.textSubtle },
  wide: { alignSelf: 'stretch' },
}));
