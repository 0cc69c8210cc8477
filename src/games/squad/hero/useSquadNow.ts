/*
 * Turns a squad view into the words and the game button that the card and the pill show.
 */
import { useSession } from '@/core/session/SessionProvider';
import { barAction, heroLine, type SquadView } from '../squadView';
import { useRoomOnScreen } from '../useRoomOnScreen';

/** How the squad is doing, and the game that one can go to. */
export function useSquadNow(view: SquadView) {
  const { me } = useSession();
  const room = useRoomOnScreen()?.code ?? null;
  const action = me ? barAction(view, me.id, room) : null;
  const { name, activity } = view;
  const line = heroLine(view);
  // `go` is null without a player, without an action, or when the action is to pick a game. A
  // missing title is spoken as "game".
  return {
    line,
    spoken: `Your squad, ${name}. ${line}.`,
    go: action && action.kind !== 'pick' ? { label: action.label, spoken: `${action.label} ${activity?.title ?? 'game'}`, emoji: activity?.emoji ?? '' } : null,
  };
}
