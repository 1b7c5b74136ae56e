import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'

// NOT BUILT
/** The notebook's list, and beside it the detail of one entry. */
export function VocabularyNotebookView({ vocabularyList }: VocabularyNotebook) {
  return (
    <ul>
      {vocabularyList?.items.map(({ id, spelling }) => (
        <li key={id}>{spelling}</li>
      ))}
    </ul>
  )
}
