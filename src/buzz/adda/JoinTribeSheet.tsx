/*
 * Lets the reader pick a department and a graduation year, then join a tribe, save a change or
 * leave. The picks are a draft inside the open sheet, and the parent hears of them only when the
 * button is pressed. Neither joining nor leaving closes the sheet here: it goes once the parent
 * turns `open` off. Closing unmounts the inner component, so picks that weren't sent are dropped.
 */
import { ScrollView, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import type { AddaLabels } from './addaLabels';
import type { Tribe } from './addaRecords';
import { AddaSheet } from './AddaSheet';
import { PickChip } from './PickChip';
import { batchYears, shortYear, TRIBE_DEPARTMENTS } from './tribes';

interface JoinTribeSheetProps {
  open: boolean;
  labels: AddaLabels;
  /** The reader's tribe so far. */
  initial: Pick<Tribe, 'department' | 'batch_year'> | null;
  onClose: () => void;
  /**
   * The department is never empty here, as the button needs one. The year is null when none is
   * picked.
   */
  onJoin: (department: string, batchYear: number | null) => void;
  onLeave: () => void;
}

/** Where one says what one studies, and until when. */
export const JoinTribeSheet = ({ open, ...sheet }: JoinTribeSheetProps) => (open ? <OpenSheet {...sheet} /> : null);

/**
 * Kept apart from the exported component so that its hooks run only while the sheet is open, and
 * every opening starts from `initial`.
 */
function OpenSheet({ labels, initial, onClose, onJoin, onLeave }: Omit<JoinTribeSheetProps, 'open'>) {
  const styles = useStyles();
  // What the server says of the reader's tribe may arrive while the sheet is open.
  const known = `${initial?.department} ${initial?.batch_year}`;
  // Both picks are keyed by the values in `initial` and not by the object, so a parent that passes
  // a new object with the same department and year doesn't change the key. 'CSE' with 2025 gives
  // 'CSE 2025', and a change to either one gives another key.
  const [department, setDepartment] = useKeyedState(known, initial?.department ?? null);
  const [year, setYear] = useKeyedState(known, initial?.batch_year ?? null);
  // The two picks behave differently. Pressing the chosen year again clears it, since a batch is
  // optional, while a department can only be swapped for another. An `initial` that isn't null
  // marks a member, who gets 'Save' and the way to leave.
  return (
    <AddaSheet title={labels.joinTribe} onClose={onClose}>
      {() => (
        <>
          <ScrollView style={styles.scroller} contentContainerStyle={styles.body}>
            <Text style={styles.note}>Pick your department and batch. Shows as a tag like CSE '25.</Text>
            <Text {...dense} style={styles.kicker}>
              DEPARTMENT
            </Text>
            <View style={styles.chips}>
              {TRIBE_DEPARTMENTS.map((name) => (
                <PickChip key={name} label={name} on={name === department} onPress={() => setDepartment(name)} />
              ))}
            </View>
            <Text {...dense} style={styles.kicker}>
              BATCH (GRADUATION YEAR)
            </Text>
            <HRail outerStyle={styles.rail} style={styles.years}>
              {batchYears().map((each) => (
                <PickChip
                  key={each}
                  label={shortYear(each)}
                  spoken={`Batch ${each}`}
                  on={each === year}
                  onPress={() => setYear(each === year ? null : each)}
                />
              ))}
            </HRail>
          </ScrollView>
          <View style={styles.end}>
            <Button3D
              label={initial ? 'Save' : labels.joinTribe}
              accessibilityLabel={labels.joinTribe}
              disabled={!department}
              onPress={() => department && onJoin(department, year)}
            />
            {initial && (
              <PressScale aria-label="Leave tribe" onPress={onLeave} style={styles.leave}>
                <Text {...dense} style={styles.leaveText}>
                  Leave tribe
                </Text>
              </PressScale>
            )}
          </View>
        </>
      )}
    </AddaSheet>
  );
}

/**
 * The scroller may shrink but not grow: a short form keeps its own height, and a long one scrolls
 * while the buttons below stay in view. The rail's margin of -16 undoes the body's padding so the
 * years can scroll to the edge, and the padding of 16 inside puts the first chip back in line with
 * the rest.
 */
const useStyles = makeStyles((c) => ({
  scroller: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  note: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textMuted },
  kicker: { ...typo.overline, marginTop: 4, color: c.textMuted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  rail: { marginHorizontal: -16 },
  years: { gap: 8, paddingHorizontal: 16 },
  end: { gap: 4, paddingHorizontal: 16, paddingTop: 4 },
  leave: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
  leaveText: { fontFamily: F.heavy, fontSize: 15, color: c.danger },
}));
