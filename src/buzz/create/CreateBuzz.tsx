/*
 * Shows the form for a new Buzz page, or what takes its place: a skeleton or an error while the
 * eligibility is missing, CreationLocked when it says no, CreationDone once a page waits for a
 * moderator. The fields are local state; submit checks name and type, trims the texts and leaves
 * the request, the toasts and the way out to createBuzz. A tapped match skips all that and goes
 * through leaveFor. The origin in from travels along, as it decides whether the composer gets the
 * page back or the page is opened.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { Emoji } from '@/art/Emoji';
import { useLoad } from '@/core/cache/useLoad';
import { typeLabel } from '@/core/posts/buzzBadge';
import { FocusScreen } from '@/ui/activity';
import { BarFade } from '@/ui/BarFade';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { FirstWrong } from '@/ui/firstWrong';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { InputBox } from '@/ui/InputBox';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { PickChip } from '../adda/PickChip';
import { BuzzApi } from '../BuzzApi';
import { useBuzzWarm } from '../buzzWarm';
import { BuzzSkeleton } from '../cards/BuzzSkeleton';
import { BuzzMatches } from './BuzzMatches';
import { createBuzz, type CreateFrom, leaveFor } from './createBuzz';
import { CreationDone } from './CreationDone';
import { CreationLocked } from './CreationLocked';
import { EmojiTiles } from './EmojiTiles';
import { LabelledField } from './LabelledField';
import { emojisForType } from './typeEmojis';
import { useBuzzMatches } from './useBuzzMatches';

/**
 * Measured on the trimmed name, so a single letter between spaces has length 1 and is refused. The
 * maximum applies to the text as typed, spaces included.
 */
const NAME_MIN = 2;
const NAME_MAX = 60;
const DESCRIPTION_MAX = 280;
const REGION_MAX = 60;

const back = () => goBack('/(tabs)/buzz');

/** Opens a page about anything that people talk about. */
export function CreateBuzz() {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const params = useLocalSearchParams<{ from?: string; name?: string }>();
  // Whatever else the parameter holds, or if it is missing, counts as tab, so the page is opened
  // and no composer is told.
  const from: CreateFrom = params.from === 'composer' ? 'composer' : 'tab';
  const { data: eligibility, error, reload } = useLoad('buzz:create-eligibility', BuzzApi.createEligibility);

  // Read on the first render only: a parameter that changes later doesn't overwrite what was
  // typed. It is cut to 60, so the counter doesn't start above its limit.
  const [name, setName] = useState((params.name ?? '').slice(0, NAME_MAX));
  const [type, setType] = useState<string | null>(null);
  const [pickedEmoji, setEmoji] = useState<string | null>(null);
  const [description, setDescription] = useState('');
  const [region, setRegion] = useState('');
  const { busy, alone } = useAlone();
  const [done, setDone] = useState<string | null>(null);

  const emojis = emojisForType(type ?? 'topic');
  // The pick stays in state but counts only while the current type offers it. Pick a face, change
  // to a type without it, and the first of the new set is used; change back and the pick returns.
  // The list must never be empty, because its first entry is taken unchecked.
  const emoji = pickedEmoji && emojis.includes(pickedEmoji) ? pickedEmoji : emojis[0]!;
  const trimmed = name.trim();
  const matches = useBuzzMatches(trimmed);
  // Counts refused submits. At 0 the errors stay hidden, so an untouched form isn't red; from 1 on
  // they follow the fields as they change. A repeated refusal raises it again, so FirstWrong sees
  // a new value even when the errors are the same.
  const [tries, setTries] = useState(0);
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const nameError = trimmed.length < NAME_MIN ? 'It needs a name.' : null;
  const typeError = type === null ? 'Pick what it is.' : null;

  const submit = () => {
    // Compares type itself and not typeError, because this check is what narrows it from null to a
    // string for the page below.
    if (nameError || type === null) {
      setTries(tries + 1);
      return haptic.warn();
    }
    // Optional texts that are empty or just spaces are sent as null, not as empty strings.
    const page = { name: trimmed, type, emoji, description: description.trim() || null, region: region.trim() || null };
    void alone(async () => {
      // A failed request doesn't throw here: createBuzz shows a toast and answers waiting as null,
      // so the form keeps its contents for another try.
      const { waiting, rightsChanged } = await createBuzz(page, from);
      // A page that was just made may use up a limit, and a refusal shows that the eligibility on
      // screen is out of date. Nothing waits for the reload, so the next step follows at once.
      if (rightsChanged) void reload();
      // A name comes back for a pending page alone; null leaves the form as it is.
      setDone(waiting);
    });
  };

  // Called as a function and not mounted as a component. Defined inside the render, it would be a
  // new component type each time, and the inputs would be mounted again and lose their focus with
  // each letter.
  const form = () => {
    // Has to come before the eligibility: a pending page also starts a reload, and if that now
    // answers no, the confirmation would give way to CreationLocked.
    if (done !== null) return <CreationDone name={done} from={from} />;
    if (!eligibility) {
      // The error counts only where there is no eligibility to show, so a failed reload doesn't
      // take a filled form away as long as the earlier answer is there.
      if (!error) return <BuzzSkeleton />;
      return <Empty rasa={rasaForError(error)} title="That didn't load" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />;
    }
    if (!eligibility.allowed) return <CreationLocked eligibility={eligibility} />;
    return (
      <FirstWrong tries={tries} scroller={scroller} covered={paddingTop}>
        <View style={styles.hero}>
          <View style={[styles.face, { backgroundColor: warm.hotBg }]}>
            <Emoji e={emoji} size={44} />
          </View>
          <View style={styles.words}>
            <Text numberOfLines={3} style={styles.title}>
              {trimmed || 'What should everybody talk about?'}
            </Text>
            <Text style={styles.sub}>{type ? typeLabel(type) : 'A dish, a film, a place, a habit'}</Text>
          </View>
        </View>
        <LabelledField label="NAME" length={name.length} max={NAME_MAX} error={tries > 0 ? nameError : null}>
          <InputBox aria-label="Name" value={name} onChangeText={setName} maxLength={NAME_MAX} placeholder="Mumbai local at 6 pm" />
        </LabelledField>
        <BuzzMatches items={matches} onPick={(match) => leaveFor(match, from)} />
        <LabelledField label="WHAT IS IT?" error={tries > 0 ? typeError : null}>
          <View style={styles.chips}>
            {eligibility.allowedTypes.map((each) => (
              <PickChip key={each} label={typeLabel(each)} on={each === type} onPress={() => setType(each)} />
            ))}
          </View>
        </LabelledField>
        <LabelledField label="ITS FACE">
          <EmojiTiles emojis={emojis} value={emoji} onPick={setEmoji} />
        </LabelledField>
        <LabelledField label="IN A LINE OR TWO" length={description.length} max={DESCRIPTION_MAX}>
          <InputBox
            aria-label="In a line or two"
            value={description}
            onChangeText={setDescription}
            maxLength={DESCRIPTION_MAX}
            placeholder="You can leave this empty"
            multiline
          />
        </LabelledField>
        <LabelledField label="WHERE?">
          <InputBox aria-label="Where?" value={region} onChangeText={setRegion} maxLength={REGION_MAX} placeholder="Only if it belongs somewhere" autoCapitalize="words" />
        </LabelledField>
        <Text style={styles.help}>
          {eligibility.needsApproval ? 'A moderator has a quick look before it goes live.' : 'It goes live right away. Tease the habit, never the person.'}
        </Text>
      </FirstWrong>
    );
  };

  // Falsy whenever the form isn't on show, so there is no button without fields. The bar brings
  // the bottom inset itself, at least 12: an inset of 34 gives 34, none gives 12. Without the bar,
  // the content below adds the inset to its own padding.
  const footer = done === null && eligibility?.allowed && (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <BarFade side="above" />
      <Button3D label="Create topic" size="lg" loading={busy} onPress={submit} />
    </View>
  );

  return (
    <FocusScreen style={styles.screen}>
      <KeyboardScreen ref={scroller} contentContainerStyle={[styles.form, { paddingTop, paddingBottom: footer ? 28 : bottom + 24 }]} footer={footer} footerRestInset={0}>
        {form()}
      </KeyboardScreen>
      <GlassHeader title="New Buzz topic" fav={false} onBack={back} />
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  form: { gap: 18, paddingHorizontal: 16 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingTop: 4 },
  face: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center', borderRadius: radius.xl },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { ...typo.title3, color: c.text },
  sub: { ...typo.caption, fontSize: 14, lineHeight: 19, color: c.textMuted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  help: { textAlign: 'center', fontFamily: F.medium, fontSize: 14, lineHeight: 20, color: c.textMuted },
  bar: { paddingHorizontal: 16, paddingTop: 4, backgroundColor: c.bg },
}));
