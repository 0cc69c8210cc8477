export { HashtagFeed as default } from '@/home/hashtag/HashtagFeed';
