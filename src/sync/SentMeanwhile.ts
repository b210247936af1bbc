/**
 * A response can be older than an upload that finished while it was in flight. This tracks those records, so that the
 * stale copy doesn't overwrite the newer one.
 */
export class SentMeanwhile {
  private readonly fetches = new Set<Set<number>>();

  /** Call with the service's id once the service has accepted a change or a deletion. */
  note(id: number): void {
    for (const sent of this.fetches) sent.add(id);
  }

  /** `request` receives the ids that were uploaded since it began. */
  async during<T>(request: (sent: ReadonlySet<number>) => Promise<T>): Promise<T> {
    const sent = new Set<number>();
    this.fetches.add(sent);
    try {
      return await request(sent);
    } finally {
      this.fetches.delete(sent);
    }
  }
}
