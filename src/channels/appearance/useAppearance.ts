/*
 * Gives screens functions that lay the server's looks over the defaults they pass in. The hook
 * reads the store, so a new document renders its users again; mounting and coming back to the
 * foreground both ask for a refresh, which the store paces.
 */
import { useEffect } from 'react';
import type { Channel } from '@/core/records/channel';
import { onAppState } from '@/platform/appState';
import { appearanceImageUrl, refreshAppearance, useAppearanceStore } from './appearanceStore';

type Colors = readonly [string, string];

interface GameFace {
  id: string;
  icon: string;
  color: string;
  name: string;
}

/**
 * Shared by all users of the hook, so only the first mount adds a listener.
 */
let following = false;

/** One watch for the life of the app. */
function followForeground(): void {
  if (following) return;
  following = true;
  onAppState((state) => {
    if (state === 'active') void refreshAppearance();
  });
}

/** Looks of games, groups and sections: the server's wishes over the screens' own. */
export function useAppearance() {
  const { config, sections } = useAppearanceStore();
  useEffect(() => {
    followForeground();
    void refreshAppearance();
  }, []);

  return {
    config,
    sectionsRef: sections,

    section(id: string) {
      // The looser sections keep the daily games under puzzles, so the id is mapped back.
      const look = sections[id === 'daily' ? 'puzzles' : id];
      return { emoji: look?.emoji, image: appearanceImageUrl(look?.imageId), color: look?.color };
    },

    game({ id, icon, color, name }: GameFace) {
      const look = config.games[id];
      return {
        emoji: look?.emoji ?? icon,
        icon: look?.icon,
        image: appearanceImageUrl(look?.imageId),
        color: look?.color ?? color,
        label: look?.label ?? name,
      };
    },

    region({ id, emoji }: { id: string; emoji: string }) {
      const look = config.regions[id];
      return { emoji: look?.emoji ?? emoji, color: look?.color };
    },

    /** `fallback` is how groups of that type look by themselves. */
    channel(
      { id, type, icon, photo_url }: Pick<Channel, 'id' | 'type' | 'icon' | 'photo_url'>,
      fallback: { emoji: string; colors: Colors },
    ) {
      const [own, ofType] = [config.channels[id], config.channelTypes[type]];
      const [first, second] = fallback.colors;
      // The group's own gradient wins, then its own colour used twice. A type's colour replaces
      // only the first: '#FF8800' over ['#111111', '#222222'] gives ['#FF8800', '#222222'].
      const colors: Colors = own?.gradient ?? (own?.color ? [own.color, own.color] : [ofType?.color ?? first, second]);
      return {
        emoji: own?.emoji ?? icon ?? ofType?.emoji ?? fallback.emoji,
        image: appearanceImageUrl(own?.imageId) ?? photo_url ?? undefined,
        colors,
      };
    },
  };
}
