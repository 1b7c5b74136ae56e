/**
 * Decides which of several racing session changes may store its tokens: only one that nothing has overtaken
 * since it began.
 */
export class TokenGenerationGuard {
  #generation = 0

  /** For a change that continues the session, such as a refresh. */
  capture(): number {
    return this.#generation
  }

  /** For a change that begins a new session: everything begun earlier is overtaken. */
  beginReplacement(): number {
    this.#generation += 1
    return this.#generation
  }

  /** Runs `apply` unless the change was overtaken. When it fails, the change may be tried again. */
  commit(generation: number, apply: () => void): boolean {
    if (generation !== this.#generation) return false
    apply()
    this.#generation += 1
    return true
  }

  invalidate(): void {
    this.#generation += 1
  }
}
