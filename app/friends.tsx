export { Messages as default } from '@/chat/screens/Messages';
