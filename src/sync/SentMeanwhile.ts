/**
 * An answer can be older than what was sent while it was on its way. Whoever asks learns here which records its
 * answer says nothing new about, so that an old copy does not take the place of the newer one.
 */
export class SentMeanwhile {
  private readonly questions = new Set<Set<number>>();

  /** To be called with the service's id as soon as the service has taken a change or a deletion. */
  note(id: number): void {
    for (const sent of this.questions) sent.add(id);
  }

  /** `ask` gets the ids that were sent since it began. */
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
