import { html } from 'hono/html';
import { DELETED, GRACE_DAYS, SUPPORT_EMAIL } from '@/auth/deletionRules';
import { SITE_PAGES } from '@/settings/help/sitePages';
import type { Services } from '../services';

/** Stands in for the pages of the site that the app links to. The legal texts themselves are on the real one. */
export function sitePages({ app }: Services): void {
  const page = (path: string, title: string, body: unknown) =>
    app.get(path, (c) =>
      c.html(html`<!doctype html>
        <html lang="en">
          <meta charset="utf-8" /><meta name="viewport" content="width=device-width" />
          <title>${title} · Quipzy</title>
          <style>
            body { margin: 0 auto; max-width: 560px; padding: 24px 16px; background: #fdf3f1; color: #0e1a1f; font: 16px/1.5 system-ui, sans-serif; }
            a { color: #0d5eb4; }
          </style>
          <h1>${title}</h1>
          ${body}
        </html>`),
    );
  // Shared links name the site. Here that is this server, and what they lead to is in the app beside it.
  app.get('/:kind{join|p|e|c|g|u|deck|post|buzz}/*', (c) => {
    const asked = new URL(c.req.url);
    const lead = new URL(process.env.QUIPZY_APP ?? 'http://localhost:8081');
    lead.pathname = asked.pathname;
    lead.search = asked.search;
    lead.searchParams.set('server', asked.port);
    return c.redirect(lead.href);
  });

  const elsewhere = html`<p>This is the local server. The text in force is on the site that the app is built for.</p>`;

  page(SITE_PAGES.privacy, 'Privacy policy', elsewhere);
  page(SITE_PAGES.terms, 'Terms of service', elsewhere);
  page(
    SITE_PAGES.deletion,
    'Delete your account',
    html`<p>In the app: Settings, Account, Delete account. Without the app, <a href="mailto:${SUPPORT_EMAIL}">write to ${SUPPORT_EMAIL}</a>.</p>
      <p>After ${GRACE_DAYS} days these are deleted for good:</p>
      <ul>
        ${DELETED.map((what) => html`<li>${what}</li>`)}
      </ul>`,
  );
}
