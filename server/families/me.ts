/*
 * Serves the signed-in person's own account: profile, pictures, college and planned deletion. A
 * profile change goes through the FIELDS table, which pairs each accepted input name with a column
 * and a reader that checks and converts the value. The result is laid over the stored row and
 * written back whole. Changes to the profile or avatar are followed by renewMember, while cover,
 * college and deletion only touch the people row. own() builds the full profile that the reading,
 * bootstrap and change routes send back.
 */
import type { Context } from 'hono';
import { capital } from '@/core/capital';
import { checkBirthDate } from '@/core/people/birthDate';
import { cleanGender } from '@/core/people/gender';
import { avatarFor } from '@/core/rest/avatarFor';
import { bootstrapPath, mePath, myAvatarPath, myCollegePath, myCoverPath, myDeletionPath } from '@/core/rest/routes';
import { DAY_MS } from '@/core/time';
import { usernameLocalProblem } from '@/core/people/usernameRules';
import { nameLimitsPath, usernameCheckPath } from '@/profile/profileRoutes';
import { sql } from '../database';
import { Input, readInput } from '../input';
import { absolute } from '../media/media';
import { badInput, Refusal } from '../refusal';
import { playerOf } from '../rooms/playerOf';
import { renewMember } from '../rooms/squadStore';
import { asker, type Services } from '../services';
import { channelListOf } from './channels/channels';
import { unreadOf } from './chat/directMessages';
import { countNameChanges, isTaken, nameLimitsOf } from './people/names';
import { type Person, personById } from './people/people';
import { leagueOf } from './play/league';
import { questsOf } from './play/quests';
import { streakOf } from './play/streaks';

const GRACE_DAYS = 7;
/** How long ago the person may have proved, with a mailed code, that the account is theirs. */
const PROOF_MS = 600_000;

/** Column and reader of each field that a profile's owner may change. */
const FIELDS: Record<string, [column: string, read: (input: Input, name: string) => string | number | null]> = {
  displayName: ['display_name', (input, name) => (input.raw(name) === null ? null : input.text(name, { max: 40 }) || null)],
  username: ['username', readUsername],
  bio: ['bio', (input, name) => input.text(name, { max: 160 }) || null],
  roastTags: ['roast_tags', (input, name) => JSON.stringify(input.texts(name, { max: 8, each: 30 }))],
  languages: ['languages', (input, name) => JSON.stringify(input.texts(name, { max: 20, each: 30 }))],
  city: ['city', (input, name) => input.text(name, { max: 80 }) || null],
  state: ['state', (input, name) => (input.raw(name) === null ? null : input.text(name, { max: 80 }) || null)],
  showCity: ['show_city', (input, name) => Number(input.flag(name))],
  avatarUrl: ['avatar_url', readMascot],
  birthDate: ['birth_date', readBirthDate],
  gender: ['gender', readGender],
  memeVibe: ['meme_vibe', readVibe],
};

/**
 * Shared by the profile change and the availability check, so both apply the same rules. The name
 * is lowercased before it is checked, and that form is what gets stored.
 */
function readUsername(input: Input, name: string): string {
  const username = input.text(name).toLowerCase();
  const problem = usernameLocalProblem(username);
  // Adds a full stop only if the text lacks one: "Too short" becomes "Too short.", and "Too
  // short." stays as it is.
  if (problem) throw new Refusal(400, 'bad_username', problem.replace(/[^.]$/, '$&.'));
  return username;
}

/** Only the app's own characters: a picture on another server would learn who looks at it. */
function readMascot(input: Input, name: string): string {
  const address = input.text(name, { max: 500 });
  // An uploaded picture doesn't pass through here: the avatar route stores its path directly.
  if (!address.startsWith(avatarFor(''))) throw badInput('Upload the picture first.');
  return address;
}

function readBirthDate(input: Input, name: string): string {
  // Returns the checker's iso form rather than the raw input, so the column holds one format.
  const birth = checkBirthDate(input.raw(name));
  if (!birth.ok) throw badInput(birth.error);
  return birth.iso;
}

function readGender(input: Input, name: string): string | null {
  const clean = cleanGender(input.raw(name));
  if (!clean.ok) throw badInput(clean.error);
  return clean.gender;
}

function readVibe(input: Input, name: string): string {
  const vibe = input.raw(name);
  // More than 40 entries, or an entry that is neither text nor number, refuse the whole list. An
  // entry that is merely too long is cut to 40 characters below.
  if (!Array.isArray(vibe) || vibe.length > 40 || vibe.some((value) => !['number', 'string'].includes(typeof value))) {
    throw badInput(`"${name}" must be a short list.`);
  }
  // Numbers become text, so [7, "dry"] is stored as ["7","dry"] and can be read back as a list of
  // strings.
  return JSON.stringify(vibe.map((value) => String(value).slice(0, 40)));
}

/** `name@someplace.ac.in` studies at Someplace. */
function collegeOf(email: string): string | null {
  const [, name] = /([a-z0-9-]+)\.(?:ac\.in|edu\.in|edu)$/i.exec(email.split('@')[1] ?? '') ?? [];
  return name ? (name.length <= 5 ? name.toUpperCase() : capital(name)) : null;
}

export function me({ app, db, accounts, media, now }: Services): void {
  function own(c: Context) {
    const id = asker(c);
    const person = personById(db, id)!;
    // Flags stored as 0 or 1 become booleans, and the three lists are parsed from JSON text, so
    // whatever writes those columns must store valid JSON. College has no id of its own, and its
    // name fills both fields.
    return {
      id,
      username: person.username,
      display_name: person.display_name,
      avatar_url: absolute(c, person.avatar_url),
      cover_url: absolute(c, person.cover_url),
      bio: person.bio,
      city: person.city,
      state: person.state,
      show_city: person.show_city === 1,
      college: person.college,
      college_id: person.college,
      email: accounts.byId(id)!.email,
      birth_date: person.birth_date,
      gender: person.gender,
      languages: JSON.parse(person.languages) as string[],
      roast_tags: JSON.parse(person.roast_tags) as string[],
      meme_vibe: JSON.parse(person.meme_vibe) as string[],
      verified: person.verified === 1,
      xp: person.xp,
      streak_count: streakOf(db, id).streak,
      joined: person.joined,
      deletion_scheduled_for: person.deletion_at,
    };
  }

  app.get(mePath.pattern, (c) => c.json({ me: own(c) }));

  app.get(bootstrapPath.pattern, (c) => {
    const id = asker(c);
    return c.json({
      serverTime: now(),
      me: own(c),
      channels: channelListOf(c, db, id),
      unread: { dms: unreadOf(db, id) },
      streak: streakOf(db, id),
      quests: questsOf(db, id),
      league: leagueOf(db, id, (path) => absolute(c, path)),
    });
  });

  app.patch(mePath.pattern, async (c) => {
    const id = asker(c);
    const input = await readInput(c);
    // Walks through FIELDS, not the input, so unknown names are ignored. A missing field is left
    // alone, while one sent as null reaches its reader, which for displayName and state clears the
    // column.
    const changes = Object.entries(FIELDS)
      .filter(([name]) => input.has(name))
      .map(([name, [column, read]]) => ({ column, value: read(input, name) }));
    if (!changes.length) throw badInput('Nothing to change.');
    const username = changes.find(({ column }) => column === 'username')?.value;
    if (username && isTaken(db, String(username), id)) {
      throw new Refusal(409, 'username_taken', 'Somebody else has that username.');
    }
    const before = personById(db, id)!;
    // The old row with the changes on top. The update below can therefore name every editable
    // column, as those not sent get their old value again.
    const next = { ...before, ...Object.fromEntries(changes.map(({ column, value }) => [column, value])) } as Person;
    db.together(() => {
      // Compares the old and the new row before the update. If it throws, the profile is not
      // written.
      countNameChanges(db, before, next, now());
      db.run(sql`update people set username = ${next.username}, display_name = ${next.display_name}, bio = ${next.bio},
        roast_tags = ${next.roast_tags}, languages = ${next.languages}, city = ${next.city}, state = ${next.state},
        show_city = ${next.show_city}, avatar_url = ${next.avatar_url}, birth_date = ${next.birth_date}, gender = ${next.gender},
        meme_vibe = ${next.meme_vibe} where id = ${id}`);
    });
    // Runs after the update, so that the player is built from the new row.
    renewMember(db, playerOf(db, c));
    return c.json({ me: own(c), pending: [] });
  });

  app.get(usernameCheckPath.pattern, (c) => {
    try {
      const username = readUsername(new Input(c.req.query()), 'username');
      const taken = isTaken(db, username, asker(c));
      return c.json({ state: taken ? 'taken' : 'available', reason: taken ? 'Taken. Try another one.' : '' });
    } catch (error) {
      // Only a refusal of the name becomes an "invalid" answer. Other errors go on, so that a
      // failure of the server doesn't look like a bad username.
      if (!(error instanceof Refusal)) throw error;
      return c.json({ state: 'invalid', reason: error.message });
    }
  });

  app.get(nameLimitsPath.pattern, (c) => c.json(nameLimitsOf(db, asker(c))));

  app.post(myAvatarPath.pattern, async (c) => {
    // The row is changed only after the upload has succeeded; if it fails, the old picture stays.
    // The stored value is the path, and absolute() turns it into an address for the answer.
    const path = await media.upload(await readInput(c), asker(c), 'avatar', 'picture');
    db.run(sql`update people set avatar_url = ${path} where id = ${asker(c)}`);
    renewMember(db, playerOf(db, c));
    return c.json({ url: absolute(c, path) });
  });
  app.delete(myAvatarPath.pattern, (c) => {
    db.run(sql`update people set avatar_url = null where id = ${asker(c)}`);
    renewMember(db, playerOf(db, c));
    return c.json({ url: null });
  });

  app.post(myCoverPath.pattern, async (c) => {
    const path = await media.upload(await readInput(c), asker(c), 'cover', 'picture');
    db.run(sql`update people set cover_url = ${path} where id = ${asker(c)}`);
    return c.json({ url: absolute(c, path) });
  });
  app.delete(myCoverPath.pattern, (c) => {
    db.run(sql`update people set cover_url = null where id = ${asker(c)}`);
    return c.json({});
  });

  app.post(myCollegePath.pattern, (c) => {
    // The college comes from the account's e-mail, never from the request, so nobody can claim one
    // by sending its name.
    const college = collegeOf(accounts.byId(asker(c))!.email);
    if (!college) throw new Refusal(400, 'no_college_email', 'Sign in with your college e-mail to verify your college.');
    db.run(sql`update people set college = ${college} where id = ${asker(c)}`);
    return c.json({ college: { name: college } });
  });

  app.post(myDeletionPath.pattern, (c) => {
    const bearer = c.get('bearer');
    // Needs a session that began with a mailed code at most ten minutes ago: one from 12:00 still
    // works at 12:09 but not at 12:11. An older session or another kind of proof is refused.
    if (bearer.proof !== 'otp' || Date.now() - Date.parse(bearer.since) > PROOF_MS) {
      throw new Refusal(403, 'reauth_required', 'Verify the code we email you first.');
    }
    // Nothing is deleted here; only the date is set. A request on 1 March at noon UTC schedules 8
    // March at noon.
    const scheduledFor = new Date(Date.now() + GRACE_DAYS * DAY_MS).toISOString();
    db.run(sql`update people set deletion_at = ${scheduledFor} where id = ${bearer.id}`);
    accounts.signOut(bearer, 'others');
    return c.json({ scheduledFor });
  });
  app.delete(myDeletionPath.pattern, (c) => {
    // Takes the date back without asking for a new code. With no deletion planned it changes
    // nothing and still succeeds.
    db.run(sql`update people set deletion_at = null where id = ${asker(c)}`);
    return c.json({});
  });
}
