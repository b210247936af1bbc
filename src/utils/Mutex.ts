/** A first-in, first-out lock. */
export class Mutex {
  private last: Promise<void> = Promise.resolve();

  /** Resolves to the release function once the lock is acquired. */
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
