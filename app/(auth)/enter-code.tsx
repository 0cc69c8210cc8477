export { EnterCode as default } from '@/auth/EnterCode';
