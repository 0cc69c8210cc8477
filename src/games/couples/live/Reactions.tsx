import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import type { StyleProp, ViewStyle } from 'react-native';
import { useCT } from '../kit/theme';
import type { CouplesRoomContext } from './roomContext';

/** Something to throw over to the other phone at any time. */
export function Reactions({ path, tx, style }: { path: string; tx: CouplesRoomContext['tx']; style?: StyleProp<ViewStyle> }) {
  const { dark } = useCT();
  return <ReactionTray path={path} size={32} tone={dark ? 'dark' : 'light'} send={(frame) => tx({ ...frame })} style={style} />;
}
