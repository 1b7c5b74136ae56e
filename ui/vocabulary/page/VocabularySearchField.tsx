import { ListToolbarExpandableSearch } from '@/ui/kit/lists/ListToolbarSearch'
import { useSearchDraft } from './use-search-draft'

interface VocabularySearchFieldProps {
  readonly text: string
  readonly onTextChange: (text: string) => void
  readonly overlayOwner: string
}

/** A letter that is typed draws this field anew, and nothing around it. */
export function VocabularySearchField({ text, onTextChange, overlayOwner }: VocabularySearchFieldProps) {
  const [draft, setDraft] = useSearchDraft(text, onTextChange)
  return (
    <ListToolbarExpandableSearch
      ariaLabel="搜索生词"
      placeholder="搜索生词"
      maxLength={100}
      shortcut={{ action: 'browse.search' }}
      overlayOwner={overlayOwner}
      value={draft}
      onValueChange={setDraft}
    />
  )
}
