/*
 * Lists what was entered in the earlier steps, with the cover above and a failed submission at the
 * top. Each row carries the number of the step it came from, so its edit action can call goTo with
 * it. Nothing is changed here, and submitting is left to the footer in HostPlan.
 */
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { PlanCover } from '../kit/PlanCover';
import { useM } from '../kit/planPalette';
import { catOf } from '../planTables';
import { ReviewRow } from './formPieces';
import { ageText, previewOf, sendsLink, tagsOf, whenText } from './planForm';
import type { HostedPlan } from './usePlanForm';

export function ReviewStep({ form, errors, goTo, onBuzzPage }: HostedPlan) {
  const m = useM();
  const { title, category, description, isOnline, venueName, address, city, link, capacity, ageMin, tags } = form;
  // Trimming comes before the filter, so a field with only spaces drops out too. Venue "Third
  // Wave", a blank address and city "Pune" give "Third Wave, Pune".
  const place = isOnline ? 'Online' : [venueName, address, city].map((text) => text.trim()).filter(Boolean).join(', ');
  // The label doubles as the React key, so it must be unique. The link and tags rows are left out
  // when there is nothing to show, and a link also needs sendsLink to agree, so a leftover one
  // isn't listed.
  const rows: readonly (readonly [step: number, label: string, value: string])[] = [
    [0, 'Title', title.trim()],
    [0, 'Kind', catOf(category).label],
    [0, 'What happens', description.trim()],
    [1, 'When', whenText(form)],
    [1, 'Where', place],
    ...(sendsLink(form, onBuzzPage) && link.trim() ? [[1, 'Join link', link.trim()] as const] : []),
    [2, 'Spots', `${capacity} people`],
    [2, 'Ages', ageText(ageMin)],
    ...(tags.trim() ? [[2, 'Tags', tagsOf(tags).map((tag) => `#${tag}`).join(' ')] as const] : []),
  ];
  return (
    <>
      {errors.submit && (
        <View role="alert" style={[styles.failed, { borderColor: m.danger, backgroundColor: `${m.danger}1F` }]}>
          <Text style={[styles.failedText, { color: m.text }]}>{errors.submit}</Text>
        </View>
      )}
      <PlanCover plan={previewOf(form)} height={150} radius={22} />
      <View>
        {rows.map(([step, label, value]) => (
          <ReviewRow key={label} label={label} value={value} onEdit={() => goTo(step)} />
        ))}
      </View>
    </>
  );
}

/**
 * The failure box gets its tint by adding 1F, about 12% opacity, to m.danger, which works only
 * while that colour is a six-digit hex value.
 */
const styles = StyleSheet.create({
  failed: { padding: 14, borderRadius: 18, borderWidth: 1.5 },
  failedText: { fontFamily: F.bold, fontSize: 15, lineHeight: 21 },
});
