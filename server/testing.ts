import type { Api as AppApi } from '@/core/rest/Api';
import type * as AuthModule from '@/platform/authClient';
import { createServer, type RunningServer, type ServerOptions } from './createServer';

export interface TestServer extends RunningServer {
  /** What the server complained about: nothing, in a journey that went well. */
  complaints: string[];
  /** A new session, as the app stores it. */
  signIn: (username: string) => Promise<{ access_token: string }>;
  tokenOf: (username: string) => Promise<string>;
  /** One request as that person; the answer's status and body together. */
  ask: (username: string, method: string, path: string, body?: object) => Promise<any>;
}

/** A town of its own in memory. */
export async function startTown(options: ServerOptions = {}): Promise<TestServer> {
  const complaints: string[] = [];
  const server = await createServer({ log: (line) => complaints.push(line), ...options });
  const tokens = new Map<string, Promise<string>>();

  async function signIn(username: string): Promise<{ access_token: string }> {
    const body = JSON.stringify({ email: `${username}@quipzy.test`, password: 'roastme123' });
    const answer = await fetch(`${server.url}/auth/v1/token?grant_type=password`, { method: 'POST', body });
    return answer.json();
  }

  function tokenOf(username: string) {
    if (!tokens.has(username)) tokens.set(username, signIn(username).then((session) => session.access_token));
    return tokens.get(username)!;
  }

  return {
    ...server,
    complaints,
    signIn,
    tokenOf,
    async ask(username, method, path, body) {
      const headers = { authorization: `Bearer ${await tokenOf(username)}` };
      const answer = await fetch(server.url + path, { method, headers, body: body && JSON.stringify(body) });
      return { status: answer.status, ...(await answer.json()) };
    },
  };
}

interface Phone {
  Api: typeof AppApi;
  auth: typeof AuthModule.auth;
}

/**
 * The app's own client, signed in as somebody: each has modules of their own, as on a phone. `load` imports what else of
 * the app the test uses.
 */
export async function phoneOf<More extends object>(
  server: TestServer,
  username: string,
  load: () => Promise<More> = async () => ({}) as More,
): Promise<Phone & More> {
  process.env.EXPO_PUBLIC_API_URL = server.url;
  let phone: Phone & More;
  await jest.isolateModulesAsync(async () => {
    const { auth } = await import('@/platform/authClient');
    const { Api } = await import('@/core/rest/Api');
    phone = { Api, auth, ...(await load()) };
  });
  const { error } = await phone!.auth.signInWithPassword({ email: `${username}@quipzy.test`, password: 'roastme123' });
  if (error) throw error;
  return phone!;
}
