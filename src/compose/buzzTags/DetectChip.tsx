import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { BuzzApi } from '@/buzz/BuzzApi';
import { DETECT_PAUSE_MS, detectPrompt, detectSuggestions, shouldDetect } from '@/buzz/buzzDetection';
import { trackBuzz } from '@/buzz/buzzEvents';
import type { BuzzRef } from '@/buzz/buzzRecords';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import type { BuzzDetectCandidate } from '@/buzz/buzzSuggestions';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';

interface DetectChipProps {
  text: string;
  tagged: readonly { id: string }[];
  onAdd: (page: BuzzRef) => void;
  enabled?: boolean;
}

const arriving = FadeIn.duration(160);
const leaving = FadeOut.duration(120);

/** Asks whether the post is about a Buzz page that its words point to. */
export function DetectChip({ text, tagged, onAdd, enabled = true }: DetectChipProps) {
  const styles = useStyles();
  const [candidates, setCandidates] = useState<readonly BuzzDetectCandidate[]>([]);
  const [ignored, setIgnored] = useState<readonly string[]>([]);
  const lastSent = useRef<string | null>(null);
  const taggedIds = tagged.map(({ id }) => id);
  const asks = enabled && taggedIds.length < MAX_POST_ENTITIES;

  const detect = useEffectEvent((words: string) => BuzzApi.detect(words, taggedIds));
  useEffect(() => {
    if (!asks || !shouldDetect(text, lastSent.current)) return;
    let current = true;
    const ask = async () => {
      const words = text.trim();
      lastSent.current = words;
      try {
        const answer = await detect(words);
        if (current) setCandidates(answer.pending ? [] : answer.candidates);
      } catch {
        // The writer hasn't asked for anything.
      }
    };
    const timer = setTimeout(() => void ask(), DETECT_PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [text, asks]);

  // A text that has been cleared is about nothing.
  const [found] = asks && shouldDetect(text) ? detectSuggestions(candidates, taggedIds, ignored, 1) : [];
  if (!found) return null;
  const { entity, confidence, source } = found;
  const track = (name: 'buzz_detect_accept' | 'buzz_detect_ignore') =>
    trackBuzz(name, { slug: entity.slug, props: { source, entity_id: entity.id, entity_type: entity.type, confidence } });
  const add = () => {
    haptic.success();
    onAdd(entity);
    track('buzz_detect_accept');
  };
  const ignore = () => {
    haptic.tick();
    setIgnored((ids) => [...ids, entity.id]);
    track('buzz_detect_ignore');
  };
  return (
    <Animated.View key={entity.id} entering={arriving} exiting={leaving} accessibilityLiveRegion="polite" aria-live="polite" style={styles.chip}>
      <Text style={styles.words}>
        {detectPrompt(found)} <Text style={styles.name}>{entity.name}</Text>?
      </Text>
      <Pressable role="button" aria-label={`Tag ${entity.name}`} onPress={add} style={styles.button}>
        <Text style={styles.add}>Add</Text>
      </Pressable>
      <Pressable role="button" aria-label={`Ignore suggestion ${entity.name}`} onPress={ignore} style={styles.button}>
        <Text style={styles.ignore}>Ignore</Text>
      </Pressable>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  chip: { flexDirection: 'row', alignItems: 'center', paddingLeft: 14, paddingRight: 4, borderRadius: radius.md, backgroundColor: c.blueSoft },
  words: { flex: 1, paddingVertical: 8, fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: c.onBlueSoft },
  name: { fontFamily: F.black },
  button: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 10 },
  add: { fontFamily: F.black, fontSize: 14, color: c.onBlueSoft },
  ignore: { fontFamily: F.semi, fontSize: 14, color: c.onBlueSoft },
}));
