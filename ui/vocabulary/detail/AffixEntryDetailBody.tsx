/*
 * Lays out the details of an affix entry from top to bottom: meaning, memory text, origin and
 * related words. All but the memory text comes from the entry itself, so it can be read while
 * RootMemoryBlock still loads or has failed.
 */
import { Badge } from '@/ui/kit/buttons/Badge'
import { meaningText } from '@/ui/word/markup/meaning-text'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { DetailSubsection } from './DetailSubsection'
import { RootMemoryBlock } from './RootMemoryBlock'

/** What an entry tells of its root or affix, and the text to remember it by. */
export function AffixEntryDetailBody({ entry }: { readonly entry: VocabularyItem }) {
  // content_id names the root, not the notebook entry, which is why it goes with the type into the
  // root lookup.
  const { content_id: id, affix_type: type, definition_cn, origin, related_words } = entry
  const definition = meaningText(definition_cn)
  // A part without a value is left out with its title. The length check matters because an empty
  // array is truthy and would leave a bare heading.
  return (
    <div data-reading-focus="" className="flex flex-col gap-section">
      {definition && (
        <p lang="zh-CN" className="text-lead font-medium text-pretty">
          {definition}
        </p>
      )}
      {type && <RootMemoryBlock root={{ type, id }} />}
      {origin && (
        <DetailSubsection title="来源">
          <p className="text-reading text-pretty text-content-foreground">{origin}</p>
        </DetailSubsection>
      )}
      {related_words && related_words.length > 0 && (
        <DetailSubsection title="关联单词">
          <ul lang="en" className="flex flex-wrap gap-2">
            {related_words.map((word) => (
              <Badge
                key={word.id}
                render={<li />}
                variant="soft"
                size="md"
                className="h-auto py-0.5 text-reading"
              >
                {word.spelling}
              </Badge>
            ))}
          </ul>
        </DetailSubsection>
      )}
    </div>
  )
}
