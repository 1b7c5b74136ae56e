// NOT BUILT
/** Studies a batch of the notebook: first its preview, then the pass itself. */
export function VocabularyBatchStudyPage() {
  return null
}
