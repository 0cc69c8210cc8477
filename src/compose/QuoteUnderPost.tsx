import { useLoad } from '@/core/cache/useLoad';
import { useLivePost } from '@/core/posts/livePosts';
import { Api } from '@/core/rest/Api';
import { postKey } from '@/core/session/warmUp';
import { QuotedCard } from '@/feed/QuotedCard';
import { asQuoted } from '@/feed/quotedRules';

/** The post that the new one talks about. */
export function QuoteUnderPost({ id }: { id: string }) {
  const loaded = useLoad(postKey(id), () => Api.postDetail(id));
  const post = useLivePost(id, loaded.data);
  if (post) return <QuotedCard q={asQuoted(post)} tappable={false} />;
  return loaded.error ? <QuotedCard q={{ id, unavailable: true }} tappable={false} /> : null;
}
