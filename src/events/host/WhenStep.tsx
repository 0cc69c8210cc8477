/*
 * Draws the second step: day, start time, length, and where the plan takes place. The day goes
 * through chooseDay and the other values through edit, and a line under the lengths sums the
 * choice up as text. The answer to "Where?" decides which fields follow: place fields for anything
 * not online, and a join link when sendsLink asks for one.
 */
import { StyleSheet, Text } from 'react-native';
import { BUZZ_EVENT_MODE_LABELS, BUZZ_EVENT_MODES } from '@/buzz/live/pageEvents';
import { InputBox } from '@/ui/InputBox';
import { F } from '@/ui/tokens';
import { useM } from '../kit/planPalette';
import { CITIES } from '../planTables';
import { DayStrip } from './DayStrip';
import { Field, Pill, Pills } from './formPieces';
import { DURATIONS, sendsLink, whenText } from './planForm';
import { TimeStrip } from './TimeStrip';
import type { HostedPlan } from './usePlanForm';

/**
 * Going online only hides the city, venue and address. This step doesn't clear them, so they are
 * back if the host changes their mind, and the review step shows just "Online" meanwhile.
 */
export function WhenStep({ form, errors, edit, chooseDay, onBuzzPage }: HostedPlan) {
  const m = useM();
  // On a Buzz page the host picks a mode, and the same edit sets isOnline, true for 'online'
  // alone. Both must change together, because the place fields and the review step read isOnline,
  // not mode. Outside a page the two pills set isOnline directly and leave mode as it is.
  const { day, time, duration, isOnline, mode, city, venueName, address, link } = form;
  // Whether the link will go out with the plan. The field also stays while it holds text, so a
  // host who typed a link and then chose a place still sees it, with a hint that it won't be used.
  // Once emptied, the field goes away.
  const sent = sendsLink(form, onBuzzPage);
  return (
    <>
      <Field label="Which day?">
        <DayStrip day={day} onDay={chooseDay} />
      </Field>
      <Field label="What time?" error={errors.time}>
        <TimeStrip day={day} time={time} onTime={(slot) => edit({ time: slot })} />
      </Field>
      <Field label="How long?">
        <Pills>
          {DURATIONS.map(({ minutes, label }) => (
            <Pill key={minutes} label={label} on={minutes === duration} onPress={() => edit({ duration: minutes })} />
          ))}
        </Pills>
      </Field>
      <Text aria-live="polite" style={[styles.when, { color: m.accentText }]}>
        {whenText(form)}
      </Text>
      <Field label="Where?">
        <Pills>
          {onBuzzPage ? (
            BUZZ_EVENT_MODES.map((each) => (
              <Pill key={each} label={BUZZ_EVENT_MODE_LABELS[each]} on={each === mode} onPress={() => edit({ mode: each, isOnline: each === 'online' })} />
            ))
          ) : (
            <>
              <Pill label="In a place" emoji="📍" on={!isOnline} onPress={() => edit({ isOnline: false })} />
              <Pill label="Online" emoji="🌐" on={isOnline} onPress={() => edit({ isOnline: true })} />
            </>
          )}
        </Pills>
      </Field>
      {!isOnline && (
        <>
          <Field label="City" error={errors.city}>
            <Pills>
              {CITIES.slice(1).map((each) => (
                <Pill key={each} label={each} on={each === city} onPress={() => edit({ city: each })} />
              ))}
            </Pills>
          </Field>
          <Field label="Venue" error={errors.venueName}>
            <InputBox aria-label="Venue" placeholder="Third Wave, Koramangala" value={venueName} onChangeText={(text) => edit({ venueName: text })} maxLength={120} />
          </Field>
          <Field label="Address" hint="Optional. It helps people find the door.">
            <InputBox aria-label="Address" placeholder="984, 80 Feet Road" value={address} onChangeText={(text) => edit({ address: text })} maxLength={200} />
          </Field>
        </>
      )}
      {(sent || link !== '') && (
        <Field label="Join link" hint={sent ? 'Only people with a spot see it.' : 'A plan in a place goes without one.'} error={errors.link}>
          <InputBox
            aria-label="Join link"
            placeholder="https://"
            value={link}
            onChangeText={(text) => edit({ link: text })}
            maxLength={500}
            autoCapitalize="none"
            autoCorrect={false}
            inputMode="url"
          />
        </Field>
      )}
    </>
  );
}

/**
 * For the summary line, a live region, so a new day, time or length can be read out without moving
 * the focus.
 */
const styles = StyleSheet.create({ when: { fontFamily: F.heavy, fontSize: 15.5, lineHeight: 21 } });
