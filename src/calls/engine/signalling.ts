import { parseJson } from '@/core/parseJson';
import { isRecord, type Raw } from '@/core/records/readers';
import { liveSocket } from '@/core/rest/request';
import { reportError } from '@/core/telemetry/crash';
import { callLivePath } from '../callsRoutes';
import { onSocketClose } from '../rules/negotiation';

export interface CallFrame {
  type: string;
  [field: string]: unknown;
}

interface SignallingEvents {
  /** Each time the line stands. */
  opened: () => void;
  received: (frame: Raw) => void;
  /** The server has ended the call, or can't be reached any more. */
  over: (reason: 'gone' | 'failed') => void;
}

export type Signalling = ReturnType<typeof connectSignalling>;

const LAST_ATTEMPT = 8;
const LONGEST_WAIT_MS = 4000;
const BYE = [1000, 'bye'] as const;

/** A call's line to the server, which passes on what the phones tell each other. It comes back after a drop, unless it is asked for `once`. */
export function connectSignalling(code: string, { opened, received, over }: SignallingEvents, { once = false } = {}) {
  let socket: WebSocket | null = null;
  let ended = false;
  /** The last frame of a call that ended before its line stood. */
  let farewell: CallFrame | null = null;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let dialling = false;

  const send = (frame: CallFrame): void => {
    if (socket?.readyState === WebSocket.OPEN) socket.send(JSON.stringify(frame));
  };
  const leave = (line: WebSocket): void => {
    if (farewell) line.send(JSON.stringify(farewell));
    farewell = null;
    line.close(...BYE);
  };
  const later = (attempt: number): void => {
    if (once) return;
    retry = setTimeout(() => void connect(attempt + 1), Math.min(LONGEST_WAIT_MS, 500 * 2 ** attempt));
  };

  async function connect(attempt: number): Promise<void> {
    if (ended && !farewell) return;
    if (attempt > LAST_ATTEMPT) {
      if (!ended) reportError(new Error('signaling socket gave up'), { source: 'call.socket' });
      return over('failed');
    }
    let line: WebSocket;
    dialling = true;
    try {
      line = await liveSocket(callLivePath(code));
    } catch (error) {
      if (attempt === 0 && !ended) reportError(error, { source: 'call.socket' });
      return later(attempt);
    } finally {
      dialling = false;
    }
    if (ended && !farewell) return line.close(...BYE);
    socket = line;
    let failures = attempt;
    line.onopen = () => {
      if (ended) return leave(line);
      failures = 0;
      opened();
    };
    line.onmessage = ({ data }) => {
      const frame = parseJson(String(data));
      if (!ended && isRecord(frame)) received(frame);
    };
    line.onclose = ({ code: closeCode }) => {
      const current = socket === line;
      if (current) socket = null;
      const next = onSocketClose({ code: closeCode, current, ended });
      if (next === 'end') over('gone');
      else if (next === 'reconnect') later(failures);
    };
  }
  void connect(0);

  return {
    send,
    isOpen: () => socket?.readyState === WebSocket.OPEN,

    /** No more is heard. What is said last waits for the line, if that is still on its way. */
    end(last: CallFrame | null): void {
      if (ended) return;
      ended = true;
      clearTimeout(retry);
      if (!last) return;
      if (socket?.readyState === WebSocket.OPEN) return send(last);
      farewell = last;
      // The line had dropped: it is called up once more, to say goodbye.
      if (!socket && !dialling) void connect(0);
    },

    close(): void {
      this.end(null);
      if (socket && !farewell) socket.close(...BYE);
    },
  };
}
