/** Runs an operation until it has succeeded once. All who ask meanwhile, or later, share that run. */
export function untilSuccess<Result>(run: () => Promise<Result>): () => Promise<Result> {
  let shared: Promise<Result> | null = null
  return () => {
    shared ??= run().catch((error: unknown) => {
      shared = null
      throw error
    })
    return shared
  }
}
