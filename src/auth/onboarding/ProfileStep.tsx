/*
 * Lets a newcomer choose a username and an avatar, with a large preview of the avatar on top. Both
 * values live in `joining.answers`: typing, the dice and the grid all write through `answer`, and
 * the page redraws from the result. HandleHint checks the name on its own beside the field, and
 * the button calls `saveProfile` without waiting for that check.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { AVATAR_SEEDS } from '@/art/avatars/avatars';
import { QZIcon } from '@/art/QZIcon';
import { useSession } from '@/core/session/SessionProvider';
import { cleanUsernameInput } from '@/core/people/usernameRules';
import { useUsernameCheck } from '@/profile/fields/useUsernameCheck';
import { InputBox } from '@/ui/InputBox';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { authFx } from '../authFx';
import { AuthButton } from '../kit/AuthButton';
import { AvatarImg } from './AvatarImg';
import { suggestHandle } from './handles';
import { STEP_WIDTH, StepPage } from './StepPage';
import type { StepProps } from './StepProps';

const IN_A_ROW = 6;
/**
 * The border of 3 and the padding of 2 on one side of the `cell` style. If that style changes,
 * this has to follow, or six cells no longer fit a row.
 */
const CELL_EDGE = 5;

export function ProfileStep({ header, joining }: StepProps) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  // The 40 is StepPage's side padding, 20 on each side. A window 390 wide gives floor(350 / 6) =
  // 58 and an image of 48; from 480 up it stays at floor(440 / 6) = 73 and 63. Rounding up would
  // make six cells wider than the row and wrap the last one.
  const cell = Math.floor((Math.min(width, STEP_WIDTH) - 40) / IN_A_ROW);
  // `busy` locks the field, the dice and the avatars, so the answers cannot be edited here while
  // they are being saved.
  const { answers, answer, busy, note, saveProfile } = joining;
  const { handle, seed } = answers;
  return (
    <StepPage note={note} footer={<AuthButton label="That's me" loading={busy} onPress={() => void saveProfile()} />}>
      {header}
      <View style={styles.preview}>
        <View style={styles.ring}>
          <AvatarImg seed={seed} size={112} fade />
        </View>
      </View>
      <View style={styles.field}>
        <View style={styles.row}>
          <InputBox
            lead={<Text style={styles.at}>@</Text>}
            value={handle}
            onChangeText={(text) => answer({ handle: cleanUsernameInput(text) })}
            editable={!busy}
            placeholder="your_name"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            returnKeyType="done"
            aria-label="Username"
            style={styles.name}
          />
          <Pressable
            onPress={() => {
              authFx.toggle();
              // Replaces whatever was typed. The suggestion is stored as it comes, while typed
              // text passes through `cleanUsernameInput` first.
              answer({ handle: suggestHandle(Math.random) });
            }}
            disabled={busy}
            role="button"
            aria-label="Suggest a username"
            style={({ pressed }) => [styles.dice, pressed && styles.pressed]}
          >
            <QZIcon name="dice" size={26} />
          </Pressable>
        </View>
        <HandleHint handle={handle} />
      </View>
      <View role="radiogroup" aria-label="Avatar" style={styles.grid}>
        {AVATAR_SEEDS.map((each) => (
          <Pressable
            key={each}
            onPress={() => {
              authFx.select();
              answer({ seed: each });
            }}
            disabled={busy}
            role="radio"
            aria-checked={each === seed}
            aria-label={`${each} avatar`}
            style={[styles.cell, each === seed && styles.cellOn]}
          >
            <AvatarImg seed={each} size={cell - 2 * CELL_EDGE} />
          </Pressable>
        ))}
      </View>
    </StepPage>
  );
}

/** Says whether the name can be had, while it is typed. */
function HandleHint({ handle }: { handle: string }) {
  const styles = useStyles();
  const { me } = useSession();
  // The user's present name goes along so that typing it again can count as `same`. It is null
  // when there is no profile yet.
  const { state, reason } = useUsernameCheck(handle, me?.username ?? null);
  // `available` and `same` share the green style, `taken` and `invalid` the danger one. `checking`
  // and `error` keep the muted colour, as neither says anything about the name.
  const free = state === 'available' || state === 'same';
  // One entry per state, looked up by `state` at the end. `taken` has words of its own for when no
  // reason is given; `invalid` shows the reason as it is.
  const words = {
    same: 'Already yours',
    checking: 'Asking around…',
    available: 'Free, and it suits you',
    taken: reason || 'Taken. Try another one.',
    invalid: reason,
    error: 'Letters, numbers, _ and . work',
  }[state];
  return (
    <Text aria-live="polite" style={[styles.hint, free && styles.valid, (state === 'taken' || state === 'invalid') && styles.invalid]}>
      {words}
    </Text>
  );
}

/**
 * `cell` has a transparent border from the start, so choosing an avatar only colours it. A border
 * added on selection would change the cell's size and upset the six in a row.
 */
const useStyles = makeStyles((c) => ({
  preview: { alignItems: 'center' },
  ring: { padding: 5, borderWidth: 4, borderColor: c.primary, borderRadius: 999 },
  field: { gap: 6 },
  row: { flexDirection: 'row', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  at: { fontFamily: F.heavy, fontSize: 18, color: c.textMuted },
  dice: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: c.yellowSoft,
  },
  pressed: { opacity: 0.7 },
  hint: { paddingLeft: 4, fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: c.textMuted },
  valid: { color: c.onGreenSoft },
  invalid: { color: c.onDangerSoft },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 4 },
  cell: { padding: 2, borderWidth: 3, borderColor: 'transparent', borderRadius: 999 },
  cellOn: { borderColor: c.primary },
}));
