/** Lets one caller in at a time, in the order in which they came. */
export class Mutex {
  private last: Promise<void> = Promise.resolve();

  /** Resolves, when it is the caller's turn, with the function that lets the next one in. */
  acquire(): Promise<() => void> {
    let release: () => void = () => {};
    const before = this.last;
    this.last = new Promise((resolve) => (release = resolve));
    return before.then(() => release);
  }

  async run<T>(work: () => Promise<T>): Promise<T> {
    const release = await this.acquire();
    try {
      return await work();
    } finally {
      release();
    }
  }
}
