type Store = Float32Array<ArrayBuffer> | Int8Array<ArrayBuffer> | Uint8Array<ArrayBuffer> | Uint16Array<ArrayBuffer> | Uint32Array<ArrayBuffer>;

/** A list of numbers as the GPU wants them, which makes room for itself. */
export class Numbers<Kind extends Store> {
  at: Kind;
  length = 0;
  private readonly make: (length: number) => Kind;

  constructor(make: (length: number) => Kind) {
    this.make = make;
    this.at = make(256);
  }

  /** So many more, still to be written. */
  grow(count: number): void {
    const wanted = this.length + count;
    if (wanted > this.at.length) {
      const larger = this.make(Math.max(this.at.length * 2, wanted));
      larger.set(this.at);
      this.at = larger;
    }
    this.length = wanted;
  }

  /** Without the room that is left over. */
  done(): Kind {
    return this.at.slice(0, this.length) as Kind;
  }
}
