/*
 * Lets the user edit their own roast card and save it. The card loaded under CARD_KEY is copied
 * once into a draft, and from then on the form changes only that draft, through updater functions.
 * Saving checks the draft, sends it, and puts the server's answer both in the cache, where other
 * screens can see it, and back into the draft. The boxes and chips below hold no copy of the
 * draft; they get values and callbacks from the form.
 */
import { memo, useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { seed } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { HUMOUR_STYLES, ROAST_CARD_LIMITS } from '@/core/records/roastCard';
import { sessionEpoch } from '@/core/session/epoch';
import { celebrate } from '@/motion/Confetti';
import { sameScreen } from '@/nav/sameScreen';
import { SettingsPage } from '@/nav/SettingsPage';
import { Button3D } from '@/ui/Button3D';
import { goBack } from '@/ui/goBack';
import { toast } from '@/ui/layers/toast';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { type CardDraft, checkDraft, draftFromCard, PROMPT_BANK, toggleCapped } from '../cardRules';
import { type MyRoastCard, RoastApi } from '../RoastApi';
import { CARD_KEY } from './cardKey';

const { prompts: MOST_PROMPTS, chips: MOST_CHIPS, topics: MOST_PAGES, answerMax } = ROAST_CARD_LIMITS;
/**
 * Caps how many of the offered memes get a row; the draft itself is not touched by this.
 */
const MEMES = 8;

/**
 * A key missing from the bank is shown as it is, so its answer still gets a box with a Remove
 * button. Such a key has to go before saving, as checkDraft rejects it.
 */
const promptText = (key: string) => PROMPT_BANK.find((prompt) => prompt.key === key)?.text ?? key;

/** Three prompts for others to roast, and what else gives one's humour away. */
export function RoastCardEditor() {
  const styles = useStyles();
  const { data, error, loading, reload } = useLoad(CARD_KEY, RoastApi.card);
  // A later answer of the server must not wipe what has been typed.
  const [draft, setDraft] = useState<CardDraft | null>(() => data ? draftFromCard(data.card) : null);
  // Covers data that arrives after the first render. Setting state while rendering is fine here
  // because the guard ends it: draftFromCard returns an object even for a null card, so the
  // condition is false on the next pass.
  if (data && !draft) setDraft(draftFromCard(data.card));
  const [busy, setBusy] = useState(false);

  async function save(): Promise<void> {
    if (!draft || busy) return;
    // Checks the text as typed, before trimming, so trailing spaces count towards the length limit
    // but are not sent.
    const check = checkDraft(draft);
    if (!check.ok) {
      haptic.error();
      toast.err(check.error ?? 'Check your card');
      return;
    }
    // Both are taken before the request, because they are compared afterwards: the epoch tells
    // whether the session is still the same, stillHere whether this screen is still the one shown.
    const epoch = sessionEpoch();
    const stillHere = sameScreen();
    setBusy(true);
    haptic.thud();
    try {
      // Trims into new objects, so after a failed save the boxes still hold exactly what was
      // typed.
      const saved = await RoastApi.saveCard({ ...draft, answers: draft.answers.map(({ key, answer }) => ({ key, answer: answer.trim() })) });
      // The session changed while the request ran, so this answer must not enter the cache of the
      // next one. The finally block still clears busy.
      if (epoch !== sessionEpoch()) return;
      // Sets nudge to false whatever the server answered, so that a screen reading the same key
      // stops asking for a card.
      seed(CARD_KEY, { ...saved, nudge: false });
      // The server may have stripped parts of the answers, so the draft takes over the text that
      // was really stored.
      setDraft(draftFromCard(saved.card));
      haptic.success();
      sfx.play('whoosh');
      celebrate({ shapes: 'mascot', count: 20 });
      // Either sign is enough for the message about removed details: the server reporting that it
      // stripped something, or the local check having found contact details.
      toast.win(saved.stripped || check.pii ? 'Saved. We removed contact details to keep you anonymous.' : 'Roast Card saved. Let the roasting begin.');
      // Going back after the user has already left would close some other screen.
      if (stillHere()) goBack('/radar');
    } catch (failure) {
      // The draft is left alone, so the user can press save again without retyping.
      haptic.error();
      toast.err(failureText(failure, 'Could not save'));
    } finally {
      // Runs after success, failure and the early return alike; otherwise the button would stay
      // disabled.
      setBusy(false);
    }
  }

  // The visible label changes while saving but the accessibility label stays fixed, which is also
  // how the test finds the button.
  const button = <Button3D label={busy ? 'SAVING…' : 'SAVE MY CARD'} accessibilityLabel="Save Roast Card" disabled={busy} onPress={() => void save()} />;
  // The form needs the draft for its values and data for the options on offer. Until both exist,
  // the page shows a loading note, or an error with a retry button once loading has ended.
  return (
    <SettingsPage title="Roast Card" subtitle="Three funny prompts your matches can roast" footer={draft && <View style={styles.footer}>{button}</View>}>
      {draft && data ? (
        <CardForm draft={draft} setDraft={setDraft as ChangeDraft} options={data.options} available={data.available} />
      ) : (
        <>
          <Text style={styles.note}>{error && !loading ? 'Could not load your Roast Card.' : 'Loading…'}</Text>
          {error && !loading && <Button3D label="TRY AGAIN" onPress={() => void reload()} />}
        </>
      )}
    </SettingsPage>
  );
}

/**
 * Accepts updater functions only, over a draft that is never null. The editor casts its own setter
 * to this type, which holds because the form is rendered only when a draft exists.
 */
type ChangeDraft = (change: (draft: CardDraft) => CardDraft) => void;

/**
 * Options and availability come straight from the loaded answer; they are not part of what gets
 * saved.
 */
interface CardFormProps extends Pick<MyRoastCard, 'options' | 'available'> {
  draft: CardDraft;
  setDraft: ChangeDraft;
}

function CardForm({ draft, setDraft, options, available }: CardFormProps) {
  const styles = useStyles();
  const { text } = useColors();
  const [expanded, setExpanded] = useState(false);
  const { answers, buzz, meme, chips } = draft;
  // Reflects the draft as last rendered. It decides whether add shows a message, while the updater
  // there tests the limit again.
  const isFull = answers.length >= MOST_PROMPTS;

  // Entries with another key keep their object and text, and the callback keeps its identity as
  // long as setDraft does. Together this lets the memoised boxes of the other prompts skip
  // rendering on each keystroke.
  const answer = useCallback(
    (key: string, words: string) => setDraft((old) => ({ ...old, answers: old.answers.map((entry) => (entry.key === key ? { key, answer: words } : entry)) })),
    [setDraft],
  );
  // Drops the prompt together with its text; picking it again starts from an empty answer.
  const remove = useCallback(
    (key: string) => {
      haptic.tick();
      setDraft((old) => ({ ...old, answers: old.answers.filter((entry) => entry.key !== key) }));
    },
    [setDraft],
  );
  // The updater repeats the limit and also refuses duplicates, because two quick taps can both run
  // against the same rendered isFull. Returning the old draft unchanged then means no update.
  const add = useCallback(
    (key: string) => {
      haptic.tick();
      if (isFull) toast.info(`Pick up to ${MOST_PROMPTS}. Remove one first.`, '');
      else setDraft((old) => (old.answers.length >= MOST_PROMPTS || old.answers.some((entry) => entry.key === key) ? old : { ...old, answers: [...old.answers, { key, answer: '' }] }));
    },
    [setDraft, isFull],
  );

  return (
    <>
      {!available && <Text style={styles.note}>The Roast Card arrives with our next server update.</Text>}
      <Text style={styles.note}>Roast the take, not the person. Handles, links and phone numbers are removed so you stay anonymous until you both reveal.</Text>
      <Heading>{`STEP 1 · PICK 3 PROMPTS (${answers.length}/${MOST_PROMPTS})`}</Heading>
      {answers.map(({ key, answer: words }) => (
        <AnswerBox key={key} k={key} answer={words} onChange={answer} onRemove={remove} />
      ))}
      <PressScale feedback="tick" accessibilityRole="button" aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.secondary}>
        <Text style={styles.secondaryText}>{expanded ? 'Hide prompts' : answers.length ? 'Change prompts' : 'Choose your prompts'}</Text>
      </PressScale>
      {expanded &&
        PROMPT_BANK.map(({ key, text: words }) => {
          // One chip serves both ways: a picked prompt gets remove, another gets add. Both take
          // the key, so no closure per chip is needed.
          const on = answers.some((entry) => entry.key === key);
          return <PromptChip key={key} k={key} text={words} on={on} onPress={on ? remove : add} />;
        })}

      <Heading>STEP 2 · YOUR HUMOUR, UP TO 3 (OPTIONAL)</Heading>
      <View style={styles.wrap}>
        {HUMOUR_STYLES.map(({ key, label, icon }) => (
          <Pick key={key} label={label} on={chips.includes(key)} onPress={() => setDraft((old) => ({ ...old, chips: toggleCapped(old.chips, key, MOST_CHIPS) }))}>
            <Icon name={icon} size={18} color={text} />
          </Pick>
        ))}
      </View>

      <Heading>STEP 3 · EXTRAS (OPTIONAL): BUZZ PAGES YOU FOLLOW</Heading>
      {options.buzz.length ? (
        <View style={styles.wrap}>
          {options.buzz.map(({ id, name }) => (
            <Pick key={id} label={name} on={buzz.includes(id)} onPress={() => setDraft((old) => ({ ...old, buzz: toggleCapped(old.buzz, id, MOST_PAGES) }))} />
          ))}
        </View>
      ) : (
        <Text style={styles.note}>Follow a few Buzz pages and they show up here.</Text>
      )}

      <Heading>A MEME YOU LOVED (OPTIONAL)</Heading>
      {options.memes.length ? (
        options.memes.slice(0, MEMES).map(({ id, type, content }) => {
          // Rows act as radio buttons, except that tapping the chosen one sets the meme back to
          // null, since a meme is optional.
          const on = id === meme;
          return (
            <PressScale
              key={id}
              feedback="tick"
              accessibilityRole="radio"
              accessibilityLabel={content ?? 'A meme you laughed at'}
              aria-checked={on}
              onPress={() => setDraft((old) => ({ ...old, meme: on ? null : id }))}
              style={[styles.prompt, on && styles.on]}
            >
              <Text numberOfLines={2} style={[styles.promptText, on && styles.onText]}>
                {on && '✓ '}
                {content ?? (type === 'image' ? 'A meme you laughed at' : 'A post you laughed at')}
              </Text>
            </PressScale>
          );
        })
      ) : (
        <Text style={styles.note}>Laugh at a few memes in the feed and pick your favourite here.</Text>
      )}
      <View style={styles.under} />
    </>
  );
}

function Heading({ children }: { children: string }) {
  const styles = useStyles();
  return (
    <Text accessibilityRole="header" style={styles.heading}>
      {children}
    </Text>
  );
}

interface PickProps {
  label: string;
  on: boolean;
  onPress: () => void;
  children?: React.ReactNode;
}

/**
 * Shared by humour styles and Buzz pages. The parent decides what a tap does: with a full list,
 * toggleCapped leaves the selection as it was, so tapping an unpicked chip has no effect until
 * another is dropped.
 */
function Pick({ label, on, onPress, children }: PickProps) {
  const styles = useStyles();
  return (
    <PressScale feedback="tick" accessibilityRole="checkbox" accessibilityLabel={label} aria-checked={on} onPress={onPress} style={[styles.chip, on && styles.on]}>
      {children}
      <Text numberOfLines={1} style={[styles.chipText, on && styles.onText]}>
        {label}
      </Text>
    </PressScale>
  );
}

interface AnswerBoxProps {
  /**
   * The prompt's key under another name, because React keeps the prop called key to itself and
   * doesn't pass it on.
   */
  k: string;
  answer: string;
  onChange: (key: string, text: string) => void;
  onRemove: (key: string) => void;
}

/**
 * Memoised so that typing in one box need not render the others; this depends on the form passing
 * the same onChange and onRemove each time.
 */
const AnswerBox = memo(function AnswerBox({ k, answer, onChange, onRemove }: AnswerBoxProps) {
  const styles = useStyles();
  const { placeholder } = useColors();
  // Also goes into the accessibility labels, so several Remove buttons and inputs can be told
  // apart by a screen reader.
  const prompt = promptText(k);
  // The input stops at answerMax, the same limit checkDraft applies, and the counter shows the
  // untrimmed length.
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Text style={styles.question}>{prompt}</Text>
        <PressScale hitSlop={10} accessibilityRole="button" accessibilityLabel={`Remove prompt: ${prompt}`} onPress={() => onRemove(k)} style={styles.remove}>
          <Text style={styles.secondaryText}>Remove</Text>
        </PressScale>
      </View>
      <TypingInput
        multiline
        value={answer}
        onChangeText={(words) => onChange(k, words)}
        maxLength={answerMax}
        placeholder="Your answer"
        placeholderTextColor={placeholder}
        accessibilityLabel={`Answer: ${prompt}`}
        style={styles.input}
      />
      <Text style={styles.count}>
        {answer.length}/{answerMax}
      </Text>
    </View>
  );
});

interface PromptChipProps {
  k: string;
  text: string;
  on: boolean;
  /**
   * Called with the chip's own key, which lets every chip share the form's add and remove and so
   * benefit from memo.
   */
  onPress: (key: string) => void;
}

const PromptChip = memo(function PromptChip({ k, text, on, onPress }: PromptChipProps) {
  const styles = useStyles();
  return (
    <PressScale accessibilityRole="checkbox" accessibilityLabel={text} aria-checked={on} onPress={() => onPress(k)} style={[styles.prompt, on && styles.on]}>
      <Text style={[styles.promptText, on && styles.onText]}>
        {on && '✓ '}
        {text}
      </Text>
    </PressScale>
  );
});

/**
 * The footer is positioned absolutely over the page, so the 80-high spacer at the end of the form
 * keeps the last rows from ending up behind the save button. Styles for a picked state are listed
 * after the base ones and override their colours.
 */
const useStyles = makeStyles((c) => ({
  note: { ...typo.caption, fontSize: 14, lineHeight: 20, color: c.textMuted },
  heading: { ...typo.overline, marginTop: 10, color: c.textMuted },
  box: { gap: 8, padding: 14, borderRadius: radius.lg, backgroundColor: c.surface },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  question: { ...typo.headline, flex: 1, fontSize: 16, color: c.text },
  remove: { minHeight: 28, justifyContent: 'center' },
  input: { minHeight: 72, padding: 12, borderRadius: radius.md, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: c.text, backgroundColor: c.surface2, textAlignVertical: 'top' },
  count: { ...typo.caption, alignSelf: 'flex-end', color: c.textSubtle },
  secondary: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, borderWidth: 1.5, borderColor: c.borderStrong },
  secondaryText: { ...typo.captionStrong, color: c.link },
  prompt: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, backgroundColor: c.surface },
  promptText: { ...typo.caption, fontSize: 15, lineHeight: 20, color: c.text },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%', minHeight: 44, paddingHorizontal: 14, borderRadius: radius.pill, backgroundColor: c.surface },
  chipText: { ...typo.captionStrong, fontSize: 14, flexShrink: 1, color: c.text },
  on: { backgroundColor: c.greenSoft },
  onText: { color: c.onGreenSoft },
  under: { height: 80 },
  footer: { position: 'absolute', left: 16, right: 16, bottom: 24 },
}));
