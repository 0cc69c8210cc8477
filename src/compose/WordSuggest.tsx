import { View } from 'react-native';
import { useStore } from 'zustand';
import type { BuzzSuggestion } from '@/buzz/buzzSuggestions';
import { MentionSuggest } from './MentionSuggest';
import { putText, type WritingStore } from './writing';

interface WordSuggestProps {
  writing: WritingStore;
  max: number;
  onPage: (page: BuzzSuggestion) => void;
}

/** Names and hashtags for the word at the caret. They stand on the keyboard, where a small phone shows them too. */
export function WordSuggest({ writing, max, onPage }: WordSuggestProps) {
  const text = useStore(writing, (state) => state.text);
  const caret = useStore(writing, (state) => state.caret);
  return (
    <View style={ROOM}>
      <MentionSuggest
        text={text}
        caret={caret}
        max={max}
        tags
        buzz
        allowCreate
        onPick={(changed, at, page) => {
          putText(writing, changed, at);
          if (page) onPage(page);
        }}
      />
    </View>
  );
}

const ROOM = { paddingHorizontal: 12 };
