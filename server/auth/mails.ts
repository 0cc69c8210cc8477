/*
 * Keeps outgoing mails in memory and shows them, with the notices, on a web page and as JSON.
 * Callers hand over mails through `send`, while the notices are an array filled elsewhere and only
 * read here. Both routes read the arrays at each request, so the page, which reloads itself every
 * five seconds, follows what is added.
 */
import type { Hono } from 'hono';
import { html } from 'hono/html';
import type { Notice } from '../notices';

interface Mail {
  at: string;
  to: string;
  subject: string;
  code: string;
  link: string;
}

/**
 * Caps the mails held in memory, and the notices drawn on the page. `/mails.json` gives the
 * notices uncut.
 */
const KEPT = 200;

/**
 * Shown in Indian time whatever the zone of the server: 10:00 UTC becomes 3:30 pm.
 */
const time = (at: string) => new Date(at).toLocaleTimeString('en-IN', { timeZone: 'Asia/Kolkata', hour: 'numeric', minute: '2-digit' });

/**
 * The `Record` over all values of `held` makes the type check fail when a new reason is added
 * without words for it.
 */
const HELD: Record<NonNullable<Notice['held']>, string> = {
  killed: 'all notices are stopped',
  category_off: 'this kind is stopped for everyone',
  opted_out: 'switched off in their settings',
  quiet: 'quiet hours',
  campaign_cap: 'enough campaigns for today',
  cap: 'enough for today',
  copy: 'the words break the rules for notices',
};

/**
 * A notice with `held` set to `quiet` and a `retryAt` reads "Held back: quiet hours, until 7:00
 * am"; without `retryAt` the last part falls away.
 */
const outcome = ({ held, retryAt }: Notice) => (held ? `Held back: ${HELD[held]}${retryAt ? `, until ${time(retryAt)}` : ''}` : 'Sent');

/** No mail and no notice leaves this server: what it would have sent is read at `/mails`, or by a program at `/mails.json`. */
export function createMails(app: Hono<any>, notices: readonly Notice[]) {
  const mails: Mail[] = [];

  app.get('/mails.json', (c) => c.json({ mails, notices }));
  app.get('/mails', (c) =>
    c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><meta http-equiv="refresh" content="5" />
        <title>Quipzy mails</title>
        <style>
          body { margin: 0 auto; max-width: 560px; padding: 24px 16px; background: #fdf3f1; color: #0e1a1f; font: 16px/1.5 system-ui, sans-serif; }
          article { margin: 16px 0; padding: 16px; border-radius: 20px; background: #fff; overflow-wrap: anywhere; }
          b { display: inline-block; margin: 8px 0; padding: 4px 14px; border-radius: 12px; background: #ffc21a; font-size: 28px; letter-spacing: 4px; }
          small { display: block; } small, summary { color: #4c5659; } pre { white-space: pre-wrap; font-size: 13px; } a { color: #0d5eb4; }
        </style>
        <h1>Mails</h1>
        ${mails.length ? '' : html`<p>None yet. Codes and links show up here.</p>`}
        ${mails.map(
          (mail) => html`<article>
            <small>${time(mail.at)} to ${mail.to}</small>${mail.subject}<br /><b>${mail.code}</b><br />
            <a href="${mail.link}">${mail.link}</a>
          </article>`,
        )}
        <h1>Notices</h1>
        ${notices.length ? '' : html`<p>None yet. They come with friend requests, reactions, replies and messages.</p>`}
        ${notices.slice(0, KEPT).map(
          (notice) => html`<article>
            <small>${time(notice.at)} to @${notice.to} · ${outcome(notice)}</small>
            <strong>${notice.message.data.title}</strong><br />${notice.message.data.body}
            <details><summary>What the phone gets</summary><pre>${JSON.stringify(notice.message, null, 2)}</pre></details>
          </article>`,
        )}
      </html>`),
  );

  // Newest first, so cutting the end drops the oldest: mail 201 pushes out the first. `Math.min`
  // is needed because setting `length` to 200 on a shorter array would stretch it with empty
  // slots, and the page would count those as mails.
  return {
    send(mail: Mail) {
      mails.unshift(mail);
      mails.length = Math.min(mails.length, KEPT);
    },
  };
}

export type Mails = ReturnType<typeof createMails>;
