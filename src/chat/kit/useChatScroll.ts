import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, FlatListProps, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

/** So near to the newest message still counts as being there. */
const NEAR = 160;
const FLASH_MS = 1800;
const RETRY_MS = 120;
const TRIES = 20;

interface Row {
  key: string;
}

type Missed = Parameters<NonNullable<FlatListProps<Row>['onScrollToIndexFailed']>>[0];

type Box = ComponentRef<typeof View>;

const middleOf = (box: Box) =>
  new Promise<number>((answer) => box.measureInWindow((_x, y, _width, height) => answer(y + height / 2)));

/** Where the reader of an inverted list is, and the way to one of its messages. */
export function useChatScroll<R extends Row>(rows: readonly R[]) {
  const list = useRef<FlatList<R>>(null);
  const frame = useRef<Box>(null);
  /** That of the target, once it is drawn. */
  const row = useRef<Box>(null);
  const offset = useRef(0);
  const [atLatest, setAtLatest] = useState(true);
  const [target, setTarget] = useState<{ id: string } | null>(null);
  const [flashed, setFlashed] = useState<string | null>(null);

  /** The list only guesses where rows are that it hasn't drawn, or that newer ones have moved. */
  const goNear = useEffectEvent((id: string) => {
    const index = rows.findIndex(({ key }) => key === id);
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  });
  useEffect(() => {
    if (!target) return;
    let timer: ReturnType<typeof setTimeout>;
    let wanted = true;
    const approach = async (tries: number) => {
      if (!row.current || !frame.current) {
        goNear(target.id);
        if (tries > 0) timer = setTimeout(() => void approach(tries - 1), RETRY_MS);
        return;
      }
      const [middle, at] = await Promise.all([middleOf(frame.current), middleOf(row.current)]);
      if (!wanted) return;
      list.current?.scrollToOffset({ offset: Math.max(0, offset.current + middle - at), animated: false });
      setFlashed(target.id);
      timer = setTimeout(() => setFlashed(null), FLASH_MS);
    };
    void approach(TRIES);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [target]);

  return {
    atLatest,
    flashed,
    frame,
    /** For the row with this key. */
    refOf: (key: string) => (key === target?.id ? row : undefined),
    /** Scrolls to the message, which must be in the list by then, and lets it light up. */
    reach: (id: string) => setTarget({ id }),
    toLatest: (animated = true) => list.current?.scrollToOffset({ offset: 0, animated }),
    props: {
      ref: list,
      onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset.current = contentOffset.y;
        setAtLatest(contentOffset.y < NEAR);
      },
      onScrollToIndexFailed: ({ index, averageItemLength }: Missed) =>
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false }),
    },
  };
}
