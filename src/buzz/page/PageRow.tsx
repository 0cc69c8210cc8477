import { Text, View } from 'react-native';
import { PostCard, PostSkeleton } from '@/feed/PostCard';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { openUser } from './openFromPage';
import type { BuzzPageRow } from './pageRows';
import { EntitySectionHead } from './sections/EntitySectionHead';
import { PersonRow } from './sections/PersonRow';

export function PageRow({ row, onSeeAllRoasts }: { row: BuzzPageRow; onSeeAllRoasts: () => void }) {
  const styles = useStyles();
  switch (row.k) {
    case 'post':
      return <PostCard post={row.p} />;
    case 'person':
      return <PersonRow username={row.username} avatar_url={row.avatar_url} rank={row.rank} roasts={row.roasts} onOpen={openUser} />;
    case 'head':
      return (
        <View style={styles.head}>
          <EntitySectionHead title={row.title} icon={row.icon} onSeeAll={row.seeAll ? onSeeAllRoasts : undefined} />
        </View>
      );
    case 'note':
      return (
        <Text maxFontSizeMultiplier={1.3} style={styles.note}>
          {row.text}
        </Text>
      );
    case 'skeleton':
      return <PostSkeleton />;
    case 'sec':
      return <View style={styles.section}>{row.el}</View>;
  }
}

const useStyles = makeStyles((c) => ({
  head: { paddingHorizontal: 16, paddingTop: 12 },
  note: { paddingHorizontal: 32, paddingVertical: 28, textAlign: 'center', fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted },
  section: { paddingHorizontal: 16, paddingTop: 16 },
}));
