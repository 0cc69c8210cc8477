export { HashtagFeed as default } from '@/home/HashtagFeed';
