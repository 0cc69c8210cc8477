/** Server-sent events: how a deck travels while it is written. */

export interface StreamEvent {
  event: string;
  data: string;
}

/** Keeps the line open and says nothing. */
export const SSE_PING = ': ping\n\n';

export const sseFrame = (event: string, data: unknown): string => `event: ${event.replace(/[\r\n]/g, '')}\ndata: ${JSON.stringify(data)}\n\n`;

/** Cuts a growing text into events, wherever its chunks break. */
export class SseParser {
  private buf = '';
  private event = '';
  private data: string[] = [];

  push(chunk: string): StreamEvent[] {
    this.buf += chunk;
    const events: StreamEvent[] = [];
    let from = 0;
    const breaks = /\r\n|\n|\r/g;
    for (let found = breaks.exec(this.buf); found; found = breaks.exec(this.buf)) {
      // Its line feed may come with the next chunk.
      if (found[0] === '\r' && found.index === this.buf.length - 1) break;
      this.read(this.buf.slice(from, found.index), events);
      from = found.index + found[0].length;
    }
    this.buf = this.buf.slice(from);
    return events;
  }

  /** The stream is over: what has no end yet ends here. */
  end(): StreamEvent[] {
    const events: StreamEvent[] = [];
    if (this.buf) this.read(this.buf.replace(/\r$/, ''), events);
    this.buf = '';
    this.read('', events);
    return events;
  }

  private read(line: string, events: StreamEvent[]): void {
    if (!line) {
      if (this.data.length) events.push({ event: this.event || 'message', data: this.data.join('\n') });
      this.event = '';
      this.data = [];
      return;
    }
    const colon = line.indexOf(':');
    if (colon === 0) return;
    const [field, value] = colon < 0 ? [line, ''] : [line.slice(0, colon), line.slice(colon + 1).replace(/^ /, '')];
    if (field === 'data') this.data.push(value);
    else if (field === 'event') this.event = value;
  }
}
