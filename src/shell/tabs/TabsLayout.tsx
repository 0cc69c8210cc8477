/*
 * Puts the tab navigator and its bar inside the drawer's frame, and warms up data for the user
 * once the tabs have settled.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useChannelUnreadSync } from '@/channels/channelUnread';
import { useMeLite } from '@/core/session/SessionProvider';
import { warmAfterLogin } from '@/core/session/warmUp';
import { afterSettle } from '@/nav/afterSettle';
import { useComfortOffer } from '@/settings/appearance/useComfortOffer';
import { SideDrawer, UnderDrawer } from '../drawer/SideDrawer';
import { SwipeTabs } from './SwipeTabs';
import { TabBar } from './TabBar';
import { TAB_ROUTES } from './tabs';

const WARM_MS = 900;

/** The tab group: pages, the floating bar over them, and the drawer above both. */
export function TabsLayout() {
  useComfortOffer();
  useChannelUnreadSync();
  const me = useMeLite();
  // Name and id are taken out as plain values, so a new `me` object with the same content does not
  // restart the warm-up.
  const username = me?.username ?? null;
  const id = me?.id ?? null;
  useEffect(() => {
    let settle: { cancel(): void } | undefined;
    const timer = setTimeout(() => {
      settle = afterSettle(() => warmAfterLogin(username, id));
    }, WARM_MS);
    // Either stage may be pending, the timer or the settle wait, so both are cancelled.
    return () => {
      clearTimeout(timer);
      settle?.cancel();
    };
  }, [username, id]);
  return (
    <View style={{ flex: 1 }}>
      <UnderDrawer>
        <SwipeTabs tabBar={TabBar}>
          {TAB_ROUTES.map((name) => (
            <SwipeTabs.Screen key={name} name={name} />
          ))}
        </SwipeTabs>
      </UnderDrawer>
      <SideDrawer />
    </View>
  );
}
