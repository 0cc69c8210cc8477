import { auth, type AuthClient, isConfigured, readPersistedSession, type Session } from '@/platform/authClient';
import { explainAuth } from './authErrors';
import { type AuthLink, decideLinkRoute, type LinkRoute, type LinkType, parseAuthLink } from './linkRules';
import { holdRecovery, recoveryClient } from './recovery';

type WayIn = Extract<AuthLink, { kind: 'tokens' | 'token_hash' }>;

/** Asks whoever is signed in whether the link's account may take over. */
type AskToSwitch = (email: string | null) => Promise<boolean>;

const NOBODY_MOVES: AskToSwitch = async () => false;

const expired = (type: LinkType | null, message: string): LinkRoute => ({ to: 'expired', type, message });

async function open(client: AuthClient, link: WayIn, type: LinkType | null): Promise<Session | null> {
  const { data, error } =
    link.kind === 'tokens'
      ? await client.setSession({ access_token: link.accessToken, refresh_token: link.refreshToken })
      : await client.verifyOtp({ token_hash: link.tokenHash, type: type ?? link.type });
  // Offline says nothing about the link.
  if (error && explainAuth(error).kind === 'network') throw error;
  return error ? null : data.session;
}

/** Somebody else's link must not take the app away from its user unasked. */
async function maySwitch(client: AuthClient, { user }: Session, ask: AskToSwitch): Promise<boolean> {
  const current = readPersistedSession()?.user.id;
  if (!current || current === user.id || (await ask(user.email ?? null))) return true;
  void client.signOut({ scope: 'local' });
  return false;
}

/** Finishes a sign-in link and says where it leads. */
export async function completeAuthLink(
  text: string | null | undefined,
  askToSwitch: AskToSwitch = NOBODY_MOVES,
): Promise<LinkRoute> {
  const link = parseAuthLink(text);
  const route = decideLinkRoute(link);
  if (!isConfigured || (link.kind !== 'tokens' && link.kind !== 'token_hash')) return route;
  try {
    if (route.to === 'home' && !readPersistedSession()) {
      const used = expired(link.type, 'That sign-in link has expired or was already used.');
      return (await open(auth, link, link.type)) ? route : used;
    }
    return await openAside(link, route, askToSwitch);
  } catch (error) {
    return expired(null, explainAuth(error).text);
  }
}

/** On a client of its own, so that the app's session stays as it is until all is clear. */
async function openAside(link: WayIn, route: LinkRoute, askToSwitch: AskToSwitch): Promise<LinkRoute> {
  const client = recoveryClient();
  const reset = route.to === 'set-password';
  const session = await open(client, link, reset ? 'recovery' : link.type);
  if (!session) return expired(link.type, `That ${reset ? 'reset' : 'sign-in'} link has expired or was already used.`);
  if (!(await maySwitch(client, session, askToSwitch))) return { to: 'ignore' };
  if (reset) {
    holdRecovery(client, session.user.email ?? null);
    return route;
  }
  const { error } = await auth.setSession(session);
  return error ? expired(link.type, explainAuth(error).text) : route;
}
