/*
 * Holds the request form and derives the rest from it on each render. The texts go through
 * validateCollegeRequest and, after a pause in typing, to CollegeRequestApi.check, whose similar
 * hits block sending until the user rules them out; an exact one can't be ruled out. send submits
 * only when the fields are valid and no hit stands in the way. If the server still finds a match,
 * the confirmation is dropped and the hits are fetched again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ApiError } from '@/core/rest/ApiError';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { type CollegeCheck, CollegeRequestApi } from './CollegeRequestApi';
import { validateCollegeRequest } from './requestRules';
import { stateOfCity } from './cityStates';

const TYPING_PAUSE_MS = 450;
const KNOWN_CODES = ['exists', 'similar'];
const NO_HITS: CollegeCheck = { exact: null, similar: [] };

const FIELDS = { name: '', city: '', short_code: '', website: '', note: '' };
export type RequestTexts = typeof FIELDS;

/** Phones curl the apostrophe of St. Xavier's as one types. */
const straight = (text: string) => text.trim().replaceAll('’', "'");

/** The form, the colleges that it may mean, and sending it. */
export function useCollegeRequest(first: Pick<RequestTexts, 'name' | 'city'>, reload: () => void) {
  const [texts, setTexts] = useState<RequestTexts>({ ...FIELDS, ...first });
  const [pickedState, setState] = useState<string | null>(null);
  const [kind, setKind] = useState<string | null>(null);
  const [hits, setHits] = useState(NO_HITS);
  /** What was proposed when the user said that it is none of the hits. */
  const [confirmedFor, setConfirmedFor] = useState<string | null>(null);
  const [tries, setTries] = useState(0);
  const tried = tries > 0;
  const { busy, alone } = useAlone();
  const [error, setError] = useState<string | null>(null);
  const [sent, setSent] = useState(false);

  const name = straight(texts.name);
  const city = straight(texts.city);
  const code = texts.short_code.trim();
  const state = pickedState ?? stateOfCity(city);
  // As JSON the parts can't run together: ab and c differ from a and bc. It is the key for both
  // the check and the confirmation, so changing state or kind touches neither.
  const proposal = JSON.stringify([name, city, code]);
  // One more letter in the name takes the confirmation away; deleting it brings it back.
  const confirmed = confirmedFor === proposal;
  const checked = validateCollegeRequest({ ...texts, name, city, state, kind });
  const ready = checked.ok && !hits.exact && (hits.similar.length === 0 || confirmed);

  const proposed = useRef(proposal);
  useEffect(() => {
    proposed.current = proposal;
  }, [proposal]);
  /** A check that fails leaves what was known: the server looks again when the request is sent. */
  const check = async () => {
    const answer = name || code ? await CollegeRequestApi.check(name, city, code).catch(() => null) : NO_HITS;
    // Drops an answer when name, city or code has changed since the question went out, or a slow
    // reply could replace newer hits.
    if (answer && proposed.current === proposal) setHits(answer);
  };
  const startCheck = useEffectEvent(() => void check());
  // Each change restarts the 450 ms, so only the last of several quick ones is checked. It runs on
  // mount too, which covers the texts passed in first.
  useEffect(() => {
    const timer = setTimeout(startCheck, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [proposal]);

  const send = () => {
    // Counted before the early return, so that problem and mustConfirm appear on a send that is
    // held back.
    setTries((count) => count + 1);
    if (!ready || !state || !kind) return haptic.warn();
    void alone(async () => {
      setError(null);
      // Taken before the wait, so that the failure branch can ask whether the user has moved on.
      const stillHere = sameScreen();
      const given = Object.entries({ short_code: code, website: texts.website.trim(), note: texts.note.trim() }).filter(([, text]) => text);
      try {
        await CollegeRequestApi.submit({ name, city, state, kind, ...Object.fromEntries(given), confirm: confirmed });
        haptic.success();
        setSent(true);
        reload();
      } catch (failure) {
        haptic.error();
        // The server's match may be one that the user has not seen, so the old confirmation no
        // longer holds and the check runs without the typing pause. Other failures keep it, and a
        // retry needs no second one.
        if (failure instanceof ApiError && KNOWN_CODES.includes(failure.code ?? '')) {
          setConfirmedFor(null);
          await check();
        }
        const reason = failureText(failure, 'Could not send the request');
        setError(reason);
        if (!stillHere()) toast.err(`${name}: ${reason}`, '🎓');
      }
    });
  };

  const problem = tried && !checked.ok ? checked : null;
  return {
    texts,
    type: (field: keyof RequestTexts) => (text: string) => setTexts((now) => ({ ...now, [field]: text })),
    state,
    setState,
    kind,
    setKind,
    hits,
    confirmed,
    // A second call for the same proposal takes it back.
    confirm: () => setConfirmedFor(confirmed ? null : proposal),
    /** The field that is wrong, once somebody has tried to send. */
    problem,
    mustConfirm: tried && !problem && !ready,
    busy,
    error,
    tries,
    sent,
    send,
    startOver() {
      setTexts(FIELDS);
      setState(null);
      setKind(null);
      setHits(NO_HITS);
      setTries(0);
      setSent(false);
    },
  };
}
