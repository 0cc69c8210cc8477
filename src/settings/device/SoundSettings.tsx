/*
 * Lays out the switches for effects, the hype voice and reading aloud, and the choice of a voice
 * language. What is plugged into areaSettings decides which rows exist, while usePrefs holds
 * whether they are on. Without readAloud the whole voice group is gone, languages included.
 */
import { SettingsPage } from '@/nav/SettingsPage';
import { Group } from '@/ui/Group';
import { haptic } from '@/ui/touch/haptic';
import { usePrefs, VOICE_LANGS } from '@/ui/prefs';
import { sfx } from '@/ui/sound/sfx';
import { areaSettings } from '../areaSettings';
import { ChoiceChips } from '../ChoiceChips';
import { Divider } from '../Divider';
import { ToggleRow } from '../ToggleRow';

/**
 * Renames the one choice with the id 'auto' for this page. It is copied rather than changed, since
 * VOICE_LANGS is shared; the other choices pass through as they are.
 */
const LANGUAGES = VOICE_LANGS.map((choice) => (choice.id === 'auto' ? { ...choice, label: 'Auto (deck language)' } : choice));

/** A sample follows the switch, so that people hear what they turned on. */
export function SoundSettings() {
  const prefs = usePrefs();
  // This readAloud tells that the area is there; prefs.readAloud below is the person's own
  // setting.
  const { sampleHypeVoice, readAloud } = areaSettings();
  return (
    <SettingsPage title="Sound & voice" subtitle="Effects, shout-outs and read-aloud">
      <Group title="SOUNDS">
        <ToggleRow
          icon="sparkles"
          title="Sound effects"
          sub="Game and chat sounds. Turn off to silence both."
          value={prefs.soundEffects}
          onChange={(on) => {
            haptic.tick();
            // The preference is set before the sample is asked for, so the sample comes after the
            // switch has taken effect.
            prefs.setSoundEffects(on);
            if (on) sfx.play('pop');
          }}
        />
        {sampleHypeVoice && (
          <>
            <Divider />
            <ToggleRow
              icon="flame"
              title="Hype voice"
              sub="Quick shout-outs in our slang when you win, finish a round or keep a streak"
              value={prefs.hypeVoice}
              onChange={(on) => {
                haptic.tick();
                prefs.setHypeVoice(on);
                // Turning the voice off plays nothing. The function is present here, since the row
                // is drawn only when it is.
                if (on) sampleHypeVoice();
              }}
            />
          </>
        )}
      </Group>
      {readAloud && (
        <Group title="VOICE" delay={30}>
          <ToggleRow
            icon="mic"
            title="Read questions aloud"
            sub="Speak each new card on this phone automatically"
            value={prefs.readAloud}
            onChange={(on) => {
              haptic.tick();
              prefs.setReadAloud(on);
            }}
          />
          <Divider />
          <ChoiceChips label="Voice language" options={LANGUAGES} value={prefs.voiceLang} onChange={prefs.setVoiceLang} />
        </Group>
      )}
    </SettingsPage>
  );
}
