/**
 * A response can be older than an upload that finished while it was in flight. This tracks those records, so that the
 * stale copy doesn't overwrite the newer one.
 */
export class SentMeanwhile {
  private readonly questions = new Set<Set<number>>();

  /** Call with the service's id once the service has accepted a change or a deletion. */
  note(id: number): void {
    for (const sent of this.questions) sent.add(id);
  }

  /** `ask` receives the ids that were uploaded since it began. */
  async during<T>(ask: (sent: ReadonlySet<number>) => Promise<T>): Promise<T> {
    const sent = new Set<number>();
    this.questions.add(sent);
    try {
      return await ask(sent);
    } finally {
      this.questions.delete(sent);
    }
  }
}
