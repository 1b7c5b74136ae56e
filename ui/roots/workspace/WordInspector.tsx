import { lazy, Suspense } from 'react'
import { AuxColumnMotion } from '@/ui/kit/columns/AuxColumnMotion'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import type { RelatedWordsProps } from './RelatedWords'

/** A word's card is loaded when the first word is picked. */
const RelatedWords = lazy(async () => ({ default: (await import('./RelatedWords')).RelatedWords }))

/** The card of a picked word, in the column at the right. */
export function WordInspector(props: RelatedWordsProps) {
  const word = props.externalSelectedWord
  return (
    <AuxColumnMotion as="section" aria-label="单词 Inspector" className="workspace-panel h-full min-w-48">
      <Suspense
        fallback={
          word && (
            <WordSidePanel
              entityId={word.id}
              insetRole="panel"
              title={word.spelling}
              leading={<WordCardSkeleton />}
            >
              <WordCardBodySkeleton />
            </WordSidePanel>
          )
        }
      >
        <RelatedWords {...props} />
      </Suspense>
    </AuxColumnMotion>
  )
}
