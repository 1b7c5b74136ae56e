/** Which versions the learner has read about, on this computer. NOT BUILT */
export function useChangelogSeen() {
  return { seenVersions: [] as readonly string[], hasUnread: false, markSeen: (_version: string) => {} }
}
