import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { useLoad } from '@/core/cache/responseCache';
import { Api } from '@/core/rest/Api';
import { PostCard } from '@/feed/PostCard';
import { useTabBarSpace } from '@/nav/useTabBarSpace';

export function Home() {
  const { data } = useLoad('feed:for_you', () => Api.feed({ filter: 'for_you' }));
  const space = useTabBarSpace();
  return (
    <View style={{ flex: 1 }}>
      <FlashList
        data={data?.posts ?? []}
        keyExtractor={(post) => post.id}
        renderItem={({ item }) => <PostCard post={item} />}
        contentContainerStyle={{ paddingBottom: space }}
      />
    </View>
  );
}
