/*
 * Builds the privacy page from switches that each show a server-held setting. `useKeptSetting` is
 * given how to read a value, what to assume when it can't be read and how to save it, and hands
 * back the value to show and a setter. What a save returns counts as the outcome, which lets the
 * server overrule a flip. The recommendations consent is also copied to an app-wide store, and it
 * decides whether the Roast Match switch can be used.
 */
import type { Href } from 'expo-router';
import { DEFAULT_PRIVACY_PREFS, type PrivacyPrefs } from '@/core/people/privacyPrefs';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { usePersonalisedRecs } from '@/core/people/personalisedRecs';
import { hasScreen } from '@/nav/knownScreens';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { useFreshMe } from '@/profile/useFreshMe';
import { Group } from '@/ui/Group';
import { toast } from '@/ui/layers/toastStore';
import { Divider } from '../Divider';
import { NavRow } from '../NavRow';
import { ToggleRow } from '../ToggleRow';
import { useKeptSetting } from './useKeptSetting';

const arrivesLater = () => toast.info('This setting arrives with our next update.', '⏳');

/** The rest of the app follows the consent as soon as the server has told it. */
async function followed(answer: Promise<PrivacyPrefs>): Promise<PrivacyPrefs> {
  // Taken before the await, so an answer that arrives after a change of user doesn't set the next
  // user's consent.
  const stillSigned = sameSession();
  const prefs = await answer;
  if (stillSigned()) usePersonalisedRecs.getState().set(prefs.personalisedRecs);
  return prefs;
}

/**
 * Keeps the fields that differ from what the server confirmed; spreading `false` adds nothing. If
 * only ads went from true to false, the result is `{ personalisedAds: false }`, so a
 * recommendations choice made on another device isn't overwritten.
 */
const changed = (wanted: PrivacyPrefs, confirmed: PrivacyPrefs): Partial<PrivacyPrefs> => ({
  ...(wanted.personalisedRecs !== confirmed.personalisedRecs && { personalisedRecs: wanted.personalisedRecs }),
  ...(wanted.personalisedAds !== confirmed.personalisedAds && { personalisedAds: wanted.personalisedAds }),
});

function Visibility() {
  const { me, refreshMe } = useFreshMe();
  // Null until the read is done, and the row is disabled meanwhile. If the read fails, `unread`
  // takes its place and the switch can be used.
  const [lastSeen, setLastSeen] = useKeptSetting({
    read: async () => (await Api.dmSettings()).showLastSeen,
    unread: true,
    save: (showLastSeen) => Api.setDmSettings({ showLastSeen }),
  });
  // Has no read of its own, because the value is part of the profile. A profile that is missing or
  // lacks the field counts as off.
  const [city, setCity] = useKeptSetting({
    known: me?.show_city === true,
    unread: false,
    // `before` is the value to go back to. Returning it when the server has put the field off
    // shows the switch as unchanged, with a toast to say why.
    async save(showCity, before) {
      const { pending } = await Api.updateMe({ showCity });
      if (pending.includes('showCity')) {
        arrivesLater();
        return before;
      }
      // Not awaited: the switch needn't wait for the profile to be loaded again.
      void refreshMe();
      return showCity;
    },
  });
  // Kept as a whole object because `available` decides whether a flip may be sent. After a failed
  // read, sharing counts as off but available, so the user can still choose.
  const [shop, setShop] = useKeptSetting({
    read: Api.shopPrivacy,
    unread: { available: true, sharePurchases: false },
    save: ({ sharePurchases }) => Api.setShopPrivacy(sharePurchases),
  });
  // A missing shop screen hides its row but not the read above, since hooks must run on each
  // render. In the purchases row, `available: false` leads to the toast and leaves the setting
  // alone.
  return (
    <Group title="VISIBILITY">
      <ToggleRow
        icon="eye"
        title="Show last seen"
        sub="Friends see when you are online or were last active. Turn off and you will not see theirs either."
        value={lastSeen ?? true}
        disabled={lastSeen === null}
        onChange={setLastSeen}
      />
      <Divider />
      <ToggleRow
        icon="location"
        title="Show my city on my profile"
        sub="Off by default. When on, people can see your city on your profile and in suggestions."
        value={city === true}
        onChange={setCity}
      />
      {hasScreen('/(tabs)/shop') && (
        <>
          <Divider />
          <ToggleRow
            icon="bag"
            title="Show my purchases to friends"
            sub="Off by default. When on, friends see what you bought in the last 30 days and when, never the price, size or address."
            value={shop?.sharePurchases ?? false}
            disabled={shop === null}
            onChange={(sharePurchases) => (shop?.available ? setShop({ ...shop, sharePurchases }) : arrivesLater())}
          />
        </>
      )}
    </Group>
  );
}

function Personalisation() {
  // One setting behind two switches, so each handler spreads `prefs` and replaces its own field.
  // Both reading and saving pass through `followed`, which keeps the app-wide consent in step with
  // the server's answers.
  const [prefs, setPrefs] = useKeptSetting<PrivacyPrefs>({
    read: () => followed(Api.privacyPrefs()),
    unread: DEFAULT_PRIVACY_PREFS,
    save: (wanted, confirmed) => followed(Api.setPrivacyPrefs(changed(wanted, confirmed))),
  });
  // Kept apart from the consent, so turning recommendations off doesn't erase this choice. The row
  // shows both combined: a stored true with recommendations off appears as off and disabled, and
  // is on again when they return.
  const [matched, setMatched] = useKeptSetting({
    read: async () => (await Api.roastMatchPrefs()).visible,
    unread: true,
    save: async (on) => (await Api.setRoastMatchVisible(on)).visible,
  });
  // Before the first answer the defaults are shown, with both switches disabled.
  const { personalisedRecs, personalisedAds } = prefs ?? DEFAULT_PRIVACY_PREFS;
  // The `prefs &&` in the handlers keeps a change from being built on defaults that nobody has
  // confirmed or fallen back to yet.
  return (
    <Group
      title="PERSONALISATION"
      delay={20}
      note="We use what you like, follow and play (never your chats, calls, Couples games or anonymous posts) to pick feeds and notifications for you. Turn off and we delete your interest profile."
    >
      <ToggleRow
        icon="sparkles"
        title="Personalised recommendations and notifications"
        sub="Tailor Buzz suggestions and notifications to your interests."
        value={personalisedRecs}
        disabled={prefs === null}
        onChange={(on) => prefs && setPrefs({ ...prefs, personalisedRecs: on })}
      />
      {hasScreen('/radar') && (
        <>
          <Divider />
          <ToggleRow
            icon="flame"
            title="Show me in Roast Match"
            sub={
              personalisedRecs
                ? "Other people can get you in their Daily 10 (anonymous until you both react to 5 of the same posts). Turn off and you leave everyone's list right away."
                : 'Roast Match is off while personalised recommendations are off.'
            }
            value={personalisedRecs && (matched ?? true)}
            disabled={matched === null || !personalisedRecs}
            onChange={setMatched}
          />
        </>
      )}
      <Divider />
      <ToggleRow
        icon="bag"
        title="Personalised ads"
        sub="Off by default. Quipzy shows no ads today; this only records your choice for the future. Never used for anyone under 18."
        value={personalisedAds}
        disabled={prefs === null}
        onChange={(on) => prefs && setPrefs({ ...prefs, personalisedAds: on })}
      />
    </Group>
  );
}

/**
 * Returns the handler instead of navigating, so it can be called while rendering. The cast is
 * needed because a plain string isn't accepted as a typed `Href`, so the compiler won't notice a
 * mistyped path.
 */
const open = (path: string) => () => pushOnce(path as Href);

export function PrivacySettings() {
  // The two groups of switches are components of their own, so their settings load and change
  // independently of each other.
  return (
    <SettingsPage title="Privacy" subtitle="Who sees what">
      <Visibility />
      <Personalisation />
      <Group title="SAFETY" delay={30}>
        <NavRow
          icon="eye-off"
          title="Blocked accounts"
          value="They can't find your profile or message you"
          onPress={open('/settings/blocked')}
        />
      </Group>
      <Group
        title="HOW WE USE YOUR DETAILS"
        delay={60}
        note="Your birthday, languages, city and campus personalise your games, quizzes and suggestions. Your birthday is never shown to anyone. Your city stays hidden unless you turn it on above. Staff see only age ranges, never your exact birthday (except a Super Admin for safety reviews)."
      >
        <NavRow icon="sparkles" title="Edit your details" value="Birthday, languages, city" onPress={open('/settings/about')} />
      </Group>
    </SettingsPage>
  );
}
