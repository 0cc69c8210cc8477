/*
 * Shows the form with which a user asks for a missing college, and below it the requests made so
 * far. The useCollegeRequest hook holds the texts, choices, matches, errors and the sending; this
 * screen only lays them out and passes changes back. A name and city in the route fill the form in
 * advance. Once form.sent is set, the thank-you part replaces the fields and the footer goes away,
 * while the list of own requests stays. From there form.startOver is the way to another request.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { Text, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { Counter, Field } from '@/profile/edit/Field';
import { InputBox } from '@/ui/InputBox';
import { useReturn } from '@/ui/useReturn';
import { FocusScreen } from '@/ui/activity';
import { BarFade } from '@/ui/BarFade';
import { Button3D } from '@/ui/Button3D';
import { FirstWrong, FormPart } from '@/ui/firstWrong';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { PickChip } from '../adda/PickChip';
import { CollegeRequestApi } from './CollegeRequestApi';
import { COLLEGE_KIND_LABEL, COLLEGE_KINDS, COLLEGE_NAME_MAX, COLLEGE_NOTE_MAX } from './requestRules';
import { MineRow } from './MineRow';
import { RequestSent } from './RequestSent';
import { SimilarColleges } from './SimilarColleges';
import { StateChips } from './StateChips';
import { useCollegeRequest } from './useCollegeRequest';

const back = () => goBack('/buzz/colleges');

/** Asks for the page of a college that has none. */
export function CollegeRequest() {
  const styles = useStyles();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  // The Colleges screen passes what was searched for. Both fall back to an empty string, so the
  // form always starts with text values.
  const { name = '', city = '' } = useLocalSearchParams<{ name?: string; city?: string }>();
  const mine = useLoad('buzz:college-requests', CollegeRequestApi.mine);
  // Reloads the list when the user comes back to this screen, as a status may have changed
  // meanwhile.
  useReturn(() => void mine.refresh());
  // The second argument lets the hook reload the user's own requests, which it has no access to
  // itself.
  const form = useCollegeRequest({ name, city }, () => void mine.refresh());
  // type takes a field's name and returns the change handler for that field, as in type('city').
  const { texts, type, problem } = form;
  // Shared by KeyboardScreen, which fills it, and FirstWrong, which gets it together with the
  // height the header covers.
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  // The form holds one problem at a time, so a message shows under the field it names and the
  // others get null. The names passed here must match those the hook puts in problem.field, such
  // as short_code.
  const wrong = (field: string) => (problem?.field === field ? problem.error : null);

  // Becomes false after sending, which takes the button away. If several messages apply, a problem
  // with a field comes first, then the general error, and last the request to look at the similar
  // colleges. The bottom padding is the larger of the safe area and 12: an inset of 34 gives 34,
  // and 0 gives 12.
  const footer = !form.sent && (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <BarFade side="above" />
      {(form.error ?? problem ?? form.mustConfirm) && (
        <Text role="alert" style={styles.error}>
          {problem?.error ?? form.error ?? 'Have a look first: is it one of those above?'}
        </Text>
      )}
      <Button3D label="Send request" size="lg" loading={form.busy} onPress={form.send} />
    </View>
  );

  // With the footer gone, the content itself must clear the bottom inset, hence bottom + 24
  // instead of 28. The similar colleges appear only when there is a match, and sit in a FormPart
  // so that a missing confirmation is marked like a wrong field. The counters measure trimmed
  // text, so spaces at the ends don't count. The header comes last to lie over the scrolling
  // content, which paddingTop keeps clear of it.
  return (
    <FocusScreen style={styles.screen}>
      <KeyboardScreen ref={scroller} contentContainerStyle={[styles.form, { paddingTop, paddingBottom: form.sent ? bottom + 24 : 28 }]} footer={footer} footerRestInset={0}>
        {form.sent ? (
          <RequestSent name={texts.name.trim()} onAnother={form.startOver} />
        ) : (
          <FirstWrong tries={form.tries} scroller={scroller} covered={paddingTop}>
            <Field label="Official name" hint={<Counter length={texts.name.trim().length} max={COLLEGE_NAME_MAX} />} error={wrong('name')}>
              <InputBox aria-label="Official name" value={texts.name} onChangeText={type('name')} placeholder="As on your ID card" autoCapitalize="words" />
            </Field>
            <Field label="City" error={wrong('city')}>
              <InputBox aria-label="City" value={texts.city} onChangeText={type('city')} placeholder="Pune" autoCapitalize="words" />
            </Field>
            {(form.hits.exact || form.hits.similar.length > 0) && (
              <FormPart wrong={form.mustConfirm}>
                <SimilarColleges hits={form.hits} confirmed={form.confirmed} onConfirm={form.confirm} />
              </FormPart>
            )}
            <Field label="State" error={wrong('state')}>
              <StateChips value={form.state} onPick={form.setState} />
            </Field>
            <Field label="What kind is it?" error={wrong('kind')}>
              <View style={styles.chips}>
                {COLLEGE_KINDS.map((kind) => (
                  <PickChip key={kind} label={COLLEGE_KIND_LABEL[kind]} on={kind === form.kind} onPress={() => form.setKind(kind)} />
                ))}
              </View>
            </Field>
            <Field label="Short code" hint="Optional" error={wrong('short_code')}>
              <InputBox aria-label="Short code" value={texts.short_code} onChangeText={type('short_code')} placeholder="CBIT" autoCapitalize="characters" autoCorrect={false} />
            </Field>
            <Field label="Website" hint="Optional" error={wrong('website')}>
              <InputBox
                aria-label="Website"
                value={texts.website}
                onChangeText={type('website')}
                placeholder="https://"
                autoCapitalize="none"
                autoCorrect={false}
                inputMode="url"
              />
            </Field>
            <Field label="Anything we should know?" hint={<Counter length={texts.note.trim().length} max={COLLEGE_NOTE_MAX} />} error={wrong('note')}>
              <InputBox aria-label="Anything we should know?" value={texts.note} onChangeText={type('note')} placeholder="You can leave this empty" multiline />
            </Field>
          </FirstWrong>
        )}
        {mine.data && mine.data.items.length > 0 && (
          <View style={styles.mine}>
            <Text role="heading" style={styles.title}>
              Your requests
            </Text>
            {mine.data.items.map((request) => (
              <MineRow key={request.id} r={request} />
            ))}
          </View>
        )}
      </KeyboardScreen>
      <GlassHeader title="Request a college" fav={false} onBack={back} />
    </FocusScreen>
  );
}

/**
 * The bar has the screen's own background, so fields scrolling behind the button don't show
 * through.
 */
const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  form: { gap: 18, paddingHorizontal: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  mine: { gap: 10, marginTop: 8 },
  title: { ...typo.title3, color: c.text },
  bar: { gap: 8, paddingHorizontal: 16, paddingTop: 4, backgroundColor: c.bg },
  error: { textAlign: 'center', fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: c.danger },
}));
