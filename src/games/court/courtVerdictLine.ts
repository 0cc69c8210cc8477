/** A verdict in one line, as chats and shared cards tell it. */
export const courtVerdictLine = (accused: string, crime: string, verdict: string, punishment?: string | null): string =>
  `Accused: ${accused} · Crime: ${crime} · Verdict: ${verdict === 'guilty' ? 'GUILTY' : 'NOT GUILTY'}${punishment ? ` · Suggested punishment: ${punishment}` : ''}`;
