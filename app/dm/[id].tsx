export { Dm as default } from '@/chat/screens/Dm';
