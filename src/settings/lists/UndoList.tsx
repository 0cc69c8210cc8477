/*
 * Renders a settings list whose rows each carry a button that undoes what was done to that entry.
 * The caller supplies the loader, the wording and the undo call; `state` both picks the array out
 * of the response and words the subtitle. A press goes through the optional question, then the
 * server call, then the removal from the loaded data, then the toast. The removal changes the
 * entry count, which in turn feeds the guard against a second tap landing on the row that moved
 * up.
 */
import { Fragment, type ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { SettingsPage } from '@/nav/SettingsPage';
import { Empty, type EmptyProps } from '@/ui/Empty';
import { Group } from '@/ui/Group';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { safeRows } from '@/ui/safeRows';
import { Skeleton } from '@/ui/Skeleton';
import { toast } from '@/ui/layers/toast';
import { Divider } from '../Divider';
import { PillAction } from '../PillAction';
import { useBusyEntries } from './useBusyEntries';

interface Undo<Entry> {
  label: string;
  a11y: (entry: Entry) => string;
  /**
   * Left out, the undo runs without asking. Resolving to false ends it with no request and no
   * toast.
   */
  confirm?: (entry: Entry) => Promise<boolean>;
  /**
   * Has to reject when the server refuses, because resolving is what takes the entry off the list.
   */
  run: (id: string) => Promise<void>;
  done: (entry: Entry) => { text: string; emoji: string };
  failed: string;
}

interface UndoListProps<Entry, State extends string> {
  title: string;
  /** What has been done to the entries: "3 muted". The server's list bears the same name. */
  state: State;
  cacheKey: string;
  load: () => Promise<Record<State, Entry[]>>;
  errorTitle: string;
  empty: EmptyProps;
  note: string;
  /**
   * `circle` is a diameter; the skeleton halves it for the radius, so 40 gives a 40 by 40 box with
   * radius 20.
   */
  placeholder: { circle: number; bar: DimensionValue };
  renderEntry: (entry: Entry) => ReactNode;
  undo: Undo<Entry>;
}

/** What somebody has shut out, each with its way back. */
export function UndoList<Entry extends { id: string }, State extends string>(props: UndoListProps<Entry, State>) {
  const { title, state, cacheKey, load, errorTitle, empty, note, placeholder, renderEntry, undo } = props;
  const styles = useSettingsStyles();
  const { data, error, loading, reload, mutate } = useLoad(cacheKey, load);
  // Undefined until there is data, which differs from an empty array: the first shows the skeleton
  // or the error, the second the empty message.
  const entries = data?.[state];
  const { busy, whileBusy } = useBusyEntries();
  // The next one moves up under the finger that has brought one back.
  const pointerEvents = useArrivalTouch(String(entries?.length), DOUBLE_TAP_MS);

  // Asks before the entry is marked busy, so a refusal leaves nothing to clean up. Failures end in
  // a toast here, which is why the button need not await the result.
  const bringBack = async (entry: Entry) => {
    if (undo.confirm && !(await undo.confirm(entry))) return;
    await whileBusy(entry.id, async () => {
      try {
        await undo.run(entry.id);
        haptic.success();
        // Works on the lists as they are now, not as they were at the press, so two undos that
        // overlap both stay removed. With a, b and c loaded, undoing b leaves a and c, and the
        // other keys of the response are kept.
        mutate((lists) => ({ ...lists, [state]: lists[state].filter(({ id }) => id !== entry.id) }));
        const { text, emoji } = undo.done(entry);
        toast.ok(text, emoji);
      } catch (failure) {
        toast.err(failureText(failure, undo.failed));
      }
    });
  };

  // The index puts dividers between rows, none above the first: three entries get two.
  const row = safeRows(({ item: entry, i }: { item: Entry; i: number }) => (
    <>
      {i > 0 && <Divider />}
      <View style={[styles.row, layout.row]}>
        <View style={styles.body}>{renderEntry(entry)}</View>
        <PillAction label={undo.label} a11y={undo.a11y(entry)} busy={busy.includes(entry.id)} onPress={() => void bringBack(entry)} />
      </View>
    </>
  ));

  // The four bodies exclude one another. Once entries are there they stay on screen even if
  // `error` is set, since the error needs `!entries`.
  return (
    <SettingsPage title={title} subtitle={entries && `${entries.length} ${state}`}>
      {!entries && loading && (
        <View style={styles.card}>
          {[0, 1, 2].map((i) => (
            <View key={i} style={[styles.row, layout.row]}>
              <Skeleton w={placeholder.circle} h={placeholder.circle} r={placeholder.circle / 2} />
              <Skeleton h={16} w={placeholder.bar} />
            </View>
          ))}
        </View>
      )}
      {!entries && !loading && error !== null && (
        <Empty rasa={rasaForError(error)} title={errorTitle} body={error} action={{ label: 'Try again', onPress: () => void reload() }} />
      )}
      {entries?.length === 0 && <Empty {...empty} />}
      {entries && entries.length > 0 && (
        <View style={{ pointerEvents }}>
          <Group note={note}>
            {entries.map((item, i) => (
              <Fragment key={item.id}>{row({ item, i })}</Fragment>
            ))}
          </Group>
        </View>
      )}
    </SettingsPage>
  );
}

/**
 * Shared by placeholder and real rows, so both have the same least height.
 */
const layout = StyleSheet.create({ row: { minHeight: 64 } });
