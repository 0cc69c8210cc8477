/*
 * Lays out the help page: community rules, a contact, where data is kept, legal pages and the
 * credits. Rows lead to three kinds of place: a sheet within the app for the guidelines, the mail
 * app for the grievance officer, and the website for the legal pages. The address and the site
 * come from the platform settings, so neither is fixed here.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { BrandLogo } from '@/art/BrandLogo';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { openUrl } from '@/platform/browser';
import { settings } from '@/platform/settings';
import { Group } from '@/ui/Group';
import { sheet } from '@/ui/layers/sheet';
import { ss } from '@/ui/settingsStyles';
import { useColors } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { Divider } from '../Divider';
import { InfoRow } from '../InfoRow';
import { NavRow } from '../NavRow';
import { VERSION_LINE } from '../versionLine';
import { SITE_PAGES } from './sitePages';

const GUIDELINES =
  'No harassment, hate, sexual content, doxxing or spam. Roast situations, not people. Report anything that feels wrong — moderators review every report.';

/**
 * Takes a page and returns the press handler, so calling it during render opens nothing; the
 * address is put together when the row is pressed. The key type limits callers to pages that
 * SITE_PAGES has. For 'terms' the result is siteUrl followed directly by SITE_PAGES.terms, with no
 * separator added between them.
 */
const openSite = (page: keyof typeof SITE_PAGES) => () => void openUrl(settings.siteUrl + SITE_PAGES[page]);

export function HelpSettings() {
  return (
    <SettingsPage title="Help & safety" subtitle="Guidelines and your data">
      <Group title="COMMUNITY">
        <NavRow
          icon="shield"
          title="Community guidelines"
          value="Roast situations, not people"
          onPress={() => void sheet.alert('Guidelines', GUIDELINES)}
        />
        <Divider />
        <NavRow
          icon="mail"
          title="Grievance officer"
          value={settings.supportEmail}
          onPress={() => void openUrl(`mailto:${settings.supportEmail}?subject=Grievance`)}
        />
      </Group>
      <Group title="YOUR DATA" delay={30}>
        <InfoRow icon="location" title="Data location" sub="Your data is stored in Mumbai, India" />
      </Group>
      <Group title="LEGAL" delay={45}>
        <NavRow icon="lock" title="Privacy policy" onPress={openSite('privacy')} />
        <Divider />
        <NavRow icon="book" title="Terms of service" onPress={openSite('terms')} />
        <Divider />
        <NavRow icon="trash" title="Delete account" onPress={openSite('deletion')} />
      </Group>
      <Credits />
    </SettingsPage>
  );
}

/** On a light plate in every scheme, as the logo asks. */
function Credits() {
  // The logo is drawn for a light ground whatever the scheme, so the plate's colour has to stay
  // light in each palette. The version line opens the icons screen on a long press and does
  // nothing on a short one; its tabIndex of -1 keeps it out of the keyboard's tab order.
  const { logoPlate } = useColors();
  return (
    <View style={[styles.plate, { backgroundColor: logoPlate }]}>
      <BrandLogo size={30} on="light" />
      <Pressable tabIndex={-1} onLongPress={() => pushOnce('/settings/icons')}>
        <Text style={[ss.note, styles.line]}>{`${VERSION_LINE} · Shared laughter. Real friendships.`}</Text>
      </Pressable>
      <Text style={[ss.note, styles.line]}>
        Animated emoji: Noto Emoji Animation by Google, CC BY 4.0. Static emoji: Noto Emoji, Apache 2.0.
      </Text>
      <Text style={[ss.note, styles.line]}>
        Places in games: GeoNames, CC BY 4.0.
      </Text>
      <Text style={[ss.note, styles.line]}>
        Movie, series and people data: TMDB. This product uses the TMDB API but is not endorsed or certified by TMDB.
      </Text>
    </View>
  );
}

/**
 * Only shape and centring live here. The plate's colour is added inline because it comes from the
 * theme, and the look of the text comes from the shared note style, which line merely centres.
 */
const styles = StyleSheet.create({
  plate: { alignItems: 'center', gap: 6, marginTop: 4, padding: 16, borderRadius: radius.xl },
  line: { textAlign: 'center' },
});
