import { create } from 'zustand';
import { postWithProgress } from '@/compose/uploads/postWithProgress';
import { strOrNull } from '@/core/records/readers';
import { settleWithin } from '@/core/rest/timeouts';
import { sameSession } from '@/core/session/epoch';
import { type OwnMediaPatch, versionedMediaUrl } from '@/core/session/ownProfile';
import { commitOwnMedia } from '@/core/session/SessionProvider';
import { onSignOutReset } from '@/core/session/signOutResets';
import { failureText } from '@/core/failureText';
import { prefetchImages } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toastStore';

/** What is happening to one of the user's own pictures. */
interface PhotoDraft<Payload> {
  /** Shown in place of the stored picture. */
  preview: string | null;
  status: 'idle' | 'uploading' | 'error';
  /** 0 to 1. */
  progress: number;
  error: string | null;
  /** What is sent, kept after a failure so that it can be sent again. */
  payload: Payload | null;
  /** The picture is being removed, and shows as gone. */
  removed: boolean;
  /** When the last upload succeeded and when the last one failed, in ms. */
  doneAt: number;
  failedAt: number;
}

/** Reloads what the calling screen shows. Its failure changes nothing: the picture itself is saved. */
export type Reload = () => unknown;

interface OwnPicture<Payload> {
  path: string;
  field: keyof OwnMediaPatch;
  /** The server keeps a copy of this width under the picture's address. */
  smallWidth: number;
  body: (payload: Payload) => object;
  saved: { text: string; emoji?: string };
}

interface Change {
  shown: Partial<Pick<PhotoDraft<never>, 'preview' | 'removed'>>;
  /** Gives the picture's new address. */
  send: () => Promise<string | null>;
  done: () => void;
  failed: string;
}

const IDLE = { preview: null, status: 'idle', progress: 0, error: null, payload: null, removed: false } as const;
const WARM_MS = 2500;
/** From here on only the server's answer is awaited. */
const SENT = 0.98;

async function quietly(reload: Reload): Promise<void> {
  try {
    await reload();
  } catch {
    // The next load of the profile catches up.
  }
}

/**
 * Changes one of the user's own pictures, from any screen and beyond its life. The newest change wins: older ones fall
 * silent, and the server gets them one after another.
 */
export function createPhotoDraft<Payload extends { previewUri: string }>(picture: OwnPicture<Payload>) {
  const useDraft = create<PhotoDraft<Payload>>()(() => ({ ...IDLE, doneAt: 0, failedAt: 0 }));
  const { path, field, smallWidth, body, saved } = picture;
  let newest = 0;
  let underWay: { abort: () => void; sent: boolean } | null = null;
  let line: Promise<unknown> = Promise.resolve();

  /** Takes over from whatever was going on; the result tells later whether this is still the newest change. */
  function begin(shown: Partial<PhotoDraft<Payload>>): () => boolean {
    const change = ++newest;
    // What the server has already received can't be called back, only overruled.
    if (!underWay?.sent) underWay?.abort();
    useDraft.setState({ ...IDLE, ...shown });
    return () => change === newest;
  }

  function inTurn<T>(send: () => Promise<T>): Promise<T> {
    const stillMine = sameSession();
    const stayed = () => {
      if (!stillMine()) throw new Error('The user has left.');
    };
    const turn = line.then(async () => {
      stayed();
      const answer = await send();
      stayed();
      return answer;
    });
    line = turn.catch(() => {});
    return turn;
  }

  async function post(payload: Payload, onProgress: (progress: number) => void) {
    const abort = new AbortController();
    const upload = { abort: () => abort.abort(), sent: false };
    underWay = upload;
    try {
      return await postWithProgress(
        path,
        body(payload),
        (progress) => {
          upload.sent = progress >= SENT;
          onProgress(progress);
        },
        abort.signal,
      );
    } finally {
      underWay = null;
    }
  }

  /** True once the picture is saved; false after a failure, which the draft tells, or when a newer change took over. */
  async function upload(payload: Payload, onSaved: Reload): Promise<boolean> {
    const isNewest = begin({ preview: payload.previewUri, status: 'uploading', payload });
    const showProgress = (progress: number) => {
      if (isNewest()) useDraft.setState({ progress });
    };
    try {
      const answer = await inTurn(async () => (isNewest() ? post(payload, showProgress) : null));
      if (!isNewest()) return false;
      const address = strOrNull(answer?.url);
      if (!address) throw new Error('Upload failed.');
      const url = versionedMediaUrl(address, Date.now());
      await settleWithin(prefetchImages([url, `${url}/${smallWidth}`]), WARM_MS, false);
      if (!isNewest()) return false;
      commitOwnMedia({ [field]: url });
      useDraft.setState({ ...IDLE, doneAt: Date.now() });
      void quietly(onSaved);
      haptic.success();
      sfx.play('pop', 0.45);
      toast.ok(saved.text, saved.emoji);
      return true;
    } catch (error) {
      if (!isNewest()) return false;
      haptic.error();
      useDraft.setState({ status: 'error', error: failureText(error, 'Upload failed.'), failedAt: Date.now() });
      return false;
    }
  }

  onSignOutReset(() => {
    newest += 1;
    underWay?.abort();
    line = Promise.resolve();
    useDraft.setState({ ...IDLE, doneAt: 0, failedAt: 0 });
  });

  return {
    useDraft,
    upload,

    retry(onSaved: Reload): void {
      const { payload } = useDraft.getState();
      if (payload) void upload(payload, onSaved);
    },

    discard: (): void => void begin({}),

    /** A change without an upload: it shows at once, and goes again when the server refuses. */
    async change({ shown, send, done, failed }: Change, onSaved: Reload): Promise<void> {
      const isNewest = begin(shown as Partial<PhotoDraft<Payload>>);
      try {
        commitOwnMedia({ [field]: await inTurn(send) });
        await quietly(onSaved);
        if (isNewest()) done();
      } catch (error) {
        if (isNewest()) toast.err(failureText(error, failed));
      }
      if (isNewest()) useDraft.setState(IDLE);
    },
  };
}
