/*
 * Puts the squad's page together and owns the actions its cards share. `SquadLobby` reads code and
 * view from the squad store and chooses between redirect, loading screen and `Lobby`. `Lobby`
 * builds one set of props, with a single guarded `onStart`, and hands it to the current game, the
 * top vote and the grid, so a start from one of them shows as busy in the others. `VideoCall` sits
 * in the header and works from the same view.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { useSession } from '@/core/session/SessionProvider';
import { TabRedirect } from '@/nav/TabRedirect';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useAlone } from '@/ui/useAlone';
import { RoomLoading } from '../../rooms/entry/RoomLoading';
import { InviteSheet } from '../../rooms/invites/InviteSheet';
import { G, GT } from '../../rooms/lobby/gameLook';
import { RoomBackdrop } from '../../rooms/lobby/RoomBackdrop';
import { RenameSheet } from '../sheets/RenameSheet';
import { leaveSquad, startSquadGame } from '../squadActions';
import type { SquadPick } from '../squadPicks';
import { useSquad } from '../squadStore';
import { onlineCount, type SquadView } from '../squadView';
import { InviteCard } from './InviteCard';
import { Members } from './Members';
import { NowCard } from './NowCard';
import { PickGrid } from './PickGrid';
import { shareSquad } from './squadShare';
import { UpNext } from './UpNext';

/**
 * The cast gets the path past the router's typed routes. It serves both the back button and the
 * redirect.
 */
const toPlay = '/(tabs)/play' as never;
const back = () => goBack(toPlay);

/** The squad's home. */
export function SquadLobby() {
  // Code and view are read apart because they can be out of step: a code without a view means the
  // squad is still loading, while a null code sends the member to the play tab.
  const code = useSquad((squad) => squad.code);
  const view = useSquad((squad) => squad.view);
  // Without a signed-in member the loading screen stays, as the lobby needs an id to tell who is
  // host and whose vote is whose.
  const { me } = useSession();
  const { top } = useSafeAreaInsets();
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      {code === null && <TabRedirect href={toPlay} />}
      <RoomBackdrop lamp="#5B2A7A" />
      {view && me ? <Lobby view={view} me={me.id} /> : <RoomLoading code={code ?? undefined} paddingTop={top + 80} slots={3} />}
      <GlassHeader
        title="Squad"
        subtitle={code ? `Code ${code}` : undefined}
        tone="dark"
        fav={false}
        onBack={back}
        right={view && me ? <VideoCall view={view} me={me.id} /> : undefined}
      />
    </FocusScreen>
  );
}

/**
 * Mounted once both the view and the member's id exist, so nothing inside has to check for them.
 */
function Lobby({ view, me }: { view: SquadView; me: string }) {
  const { bottom } = useSafeAreaInsets();
  const space = useHeaderSpace();
  // `busy` holds the id of the pick being started, because that id is handed to `alone` as its
  // second argument.
  const { busy, alone } = useAlone<string>();
  // One value for both sheets, so the invite and rename sheets cannot be open together.
  const [open, setOpen] = useState<'invite' | 'rename' | null>(null);
  const { code, name, members, max, activity, hostId } = view;
  // Held for the effect below, which scrolls up when the activity's id changes. Other changes to
  // the same activity, such as a player joining, leave the reader's place alone.
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  // Whoever reads far below would miss that a game begins.
  useEffect(() => page.current?.scrollTo({ y: 0, animated: true }), [activity?.id]);
  const inGame = members.filter(({ presence }) => presence === 'in-game').length;

  // Catches its own failures and turns them into a toast, so the promise given to `alone` ends
  // normally and the `void` call in `props` leaves no unhandled rejection.
  const start = async (pick: SquadPick) => {
    haptic.thud();
    try {
      await startSquadGame(pick);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not start that game'));
    }
  };
  // Asks first and does nothing on a refusal. It does not navigate itself: once the store's code
  // is null, `SquadLobby` renders the redirect.
  const leave = async () => {
    haptic.warn();
    const sure = await sheet.confirm({
      title: 'Leave the squad?',
      message: 'You can join again with the code or a new invite.',
      confirmLabel: 'Leave',
      destructive: true,
    });
    if (!sure) return;
    // Awaited so that the farewell toast comes after leaving has finished.
    await leaveSquad();
    toast.info('You left the squad', '👋');
  };
  // With one or two members the invite card stands above the grid; from three on it moves below
  // it.
  const lonely = members.length < 3;
  const close = () => setOpen(null);
  const invite = () => {
    haptic.tap();
    setOpen('invite');
  };
  // Made once and placed at one of two spots in the page, depending on `lonely`.
  const inviting = <InviteCard view={view} onInvite={invite} />;
  // An idle, falsy `busy` is turned into null, since the cards disable their buttons with
  // `starting !== null`. Passing it through as it is could leave each start button disabled.
  const props = { view, me, starting: busy || null, onStart: (pick: SquadPick) => void alone(() => start(pick), pick.id) };
  return (
    <>
      <ScrollView ref={page} showsVerticalScrollIndicator={false} contentContainerStyle={[styles.page, { paddingTop: space, paddingBottom: bottom + 24 }]}>
        <View style={styles.name}>
          <Text style={GT.label}>
            YOUR SQUAD · {members.length}/{max}
          </Text>
          <View style={styles.row}>
            <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
              {name}
            </Text>
            {hostId === me && (
              <PressScale aria-label={`Rename squad. Current name ${name}`} feedback="tick" onPress={() => setOpen('rename')} style={styles.pencil}>
                <Icon name="edit" size={20} color={G.muted} />
              </PressScale>
            )}
          </View>
          <Text style={styles.quiet}>
            {onlineCount(view)} online{inGame > 0 && ` · ${inGame} in a game`}
          </Text>
        </View>
        <Members view={view} me={me} onInvite={invite} />
        {activity && <NowCard {...props} activity={activity} />}
        <UpNext {...props} />
        {lonely && inviting}
        <PickGrid {...props} />
        {!lonely && inviting}
        <PressScale aria-label="Leave squad" feedback="none" onPress={() => void leave()} style={styles.leave}>
          <Text style={styles.leaveText}>Leave squad</Text>
        </PressScale>
      </ScrollView>
      {open === 'invite' && <InviteSheet game="squad" code={code} title={name} emoji="🛋️" onShare={() => void shareSquad(view)} onClose={close} />}
      {open === 'rename' && <RenameSheet current={name} onClose={close} />}
    </>
  );
}

/**
 * Upper limit of other members in a group call. In a squad of ten there are nine others, and the
 * first seven in member order are called.
 */
const MOST_CALLED = 7;

function VideoCall({ view: { members, name }, me }: { view: SquadView; me: string }) {
  // The member's own id is taken out, so nobody calls themselves and the count below is of other
  // people.
  const others = members.filter(({ id }) => id !== me);
  const [other] = others;
  // A squad of one has nobody to call, so the header shows no button.
  if (!other) return null;
  // One other member makes it a direct call under that person's name; two or more make it a group
  // call under the squad's name.
  const alone = others.length === 1;
  const call = async () => {
    // The call modules are loaded at the press, so the lobby does not import them up front. Both
    // are fetched together to keep the wait short.
    const [{ freeLine }, { startCall, startGroupCall }] = await Promise.all([import('@/calls/freeLine'), import('@/calls/startCall')]);
    // A falsy answer ends it here, before any call is started.
    if (!(await freeLine(alone ? other.name : name))) return;
    if (alone) return startCall({ id: other.id, username: other.name }, true);
    return startGroupCall(others.slice(0, MOST_CALLED).map(({ id }) => id), name);
  };
  return (
    <PressScale aria-label={alone ? `Video call ${other.name}` : 'Start a squad video call'} onPress={() => void call()} style={styles.call}>
      <Icon name="video" size={22} color="#FFFFFF" />
    </PressScale>
  );
}

/**
 * The page is at most 592 wide with 16 of padding on each side, which leaves 560 for the cards on
 * a tablet.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  page: { width: '100%', maxWidth: 592, alignSelf: 'center', gap: 16, paddingHorizontal: 16 },
  name: { gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1, fontFamily: F.display, fontSize: 30, lineHeight: 34, letterSpacing: -0.5, color: G.text },
  pencil: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  quiet: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: G.muted },
  leave: { alignSelf: 'center', minHeight: 48, justifyContent: 'center', paddingHorizontal: 24 },
  leaveText: { fontFamily: F.heavy, fontSize: 15, color: G.muted },
  call: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
