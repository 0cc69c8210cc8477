import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, FlatListProps, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** So near to the newest message still counts as being there. */
const NEAR = 160;
const FLASH_MS = 1800;
const RETRY_MS = 60;
const TRIES = 40;

interface Row {
  key: string;
}

type Missed = Parameters<NonNullable<FlatListProps<Row>['onScrollToIndexFailed']>>[0];

/** Where the reader of an inverted list is, and the way to one of its messages. */
export function useChatScroll<R extends Row>(rows: readonly R[]) {
  const list = useRef<FlatList<R>>(null);
  const [atLatest, setAtLatest] = useState(true);
  const [target, setTarget] = useState<{ id: string } | null>(null);
  const [flashed, setFlashed] = useState<string | null>(null);

  /** False while the list hasn't measured the way there yet. */
  const missed = useRef(false);
  const aim = useEffectEvent((id: string): boolean => {
    const index = rows.findIndex(({ key }) => key === id);
    missed.current = false;
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
    return !missed.current;
  });
  useEffect(() => {
    if (!target) return;
    let timer: ReturnType<typeof setTimeout>;
    const approach = (tries: number) => {
      if (!aim(target.id) && tries > 0) {
        timer = setTimeout(() => approach(tries - 1), RETRY_MS);
        return;
      }
      setFlashed(target.id);
      timer = setTimeout(() => setFlashed(null), FLASH_MS);
    };
    approach(TRIES);
    return () => clearTimeout(timer);
  }, [target]);

  return {
    atLatest,
    flashed,
    /** Scrolls to the message, which must be in the list by then, and lets it light up. */
    reach: (id: string) => setTarget({ id }),
    toLatest: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
    props: {
      ref: list,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setAtLatest(nativeEvent.contentOffset.y < NEAR),
      onScrollToIndexFailed: ({ index, averageItemLength }: Missed) => {
        missed.current = true;
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
      },
    },
  };
}
