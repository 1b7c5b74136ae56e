import { useVocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { VocabularyNotebookView } from './VocabularyNotebookView'

/** 生词本: the words and roots that the learner has collected. */
export function VocabularyPage() {
  // Read out here, it stays the same object for the view while the learner moves about in the list.
  return <VocabularyNotebookView {...useVocabularyNotebook()} />
}
