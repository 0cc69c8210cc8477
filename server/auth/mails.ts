import type { Hono } from 'hono';
import { html } from 'hono/html';

export interface Mail {
  at: string;
  to: string;
  subject: string;
  code: string;
  link: string;
}

const KEPT = 200;

/** No mail leaves this server: what it would have sent is read at `/mails`, or by a program at `/mails.json`. */
export function createMails(app: Hono<any>) {
  const mails: Mail[] = [];

  app.get('/mails.json', (c) => c.json({ mails }));
  app.get('/mails', (c) =>
    c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><meta http-equiv="refresh" content="5" />
        <title>Quipzy mails</title>
        <style>
          body { margin: 0 auto; max-width: 560px; padding: 24px 16px; background: #fdf3f1; color: #0e1a1f; font: 16px/1.5 system-ui, sans-serif; }
          article { margin: 16px 0; padding: 16px; border-radius: 20px; background: #fff; overflow-wrap: anywhere; }
          b { display: inline-block; margin: 8px 0; padding: 4px 14px; border-radius: 12px; background: #ffc21a; font-size: 28px; letter-spacing: 4px; }
          small { display: block; color: #4c5659; } a { color: #0d5eb4; }
        </style>
        <h1>Mails</h1>
        ${mails.length ? '' : html`<p>None yet. Codes and links show up here.</p>`}
        ${mails.map(
          (mail) => html`<article>
            <small>${new Date(mail.at).toLocaleTimeString('en-IN')} to ${mail.to}</small>${mail.subject}<br /><b>${mail.code}</b><br />
            <a href="${mail.link}">${mail.link}</a>
          </article>`,
        )}
      </html>`),
  );

  return {
    send(mail: Mail) {
      mails.unshift(mail);
      mails.length = Math.min(mails.length, KEPT);
    },
  };
}

export type Mails = ReturnType<typeof createMails>;
