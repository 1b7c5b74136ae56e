/*
 * Draws the example sentence of a word, or the state of its loading when there is a way to retry.
 * The outer component decides between the status, nothing at all and the sentence;
 * selectExamplesByBand picks the sentence, and the inner block draws it with its audio button and
 * translation. The provider between the two hands the word's content source down to the lookup
 * that a right click on the sentence starts. Both forms of the section share the same focus and
 * section attributes.
 */
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import { SentenceAudioButton } from '@/ui/word/audio/SentenceAudioButton'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { detailGroupProps, detailUnitProps } from './detail-focus'
import { detailSectionTitles } from './detail-sections'
import { detailTextClass } from './detail-unit-class'
import { SentenceZoneStatus } from './SentenceZoneStatus'
import { matchedSurfaceOf, selectExamplesByBand } from './select-examples'
import { SentenceSourceProvider, useSentenceWordLookup } from './sentence-lookup'
import { TargetWordHighlight } from './TargetWordHighlight'
import { useWordAutoPlayDecision } from './use-word-auto-play-decision'
import { WordDetailSectionHeading } from './WordDetailSectionHeading'

const heading = detailSectionTitles.example
const sectionProps = {
  'data-word-section': 'example',
  ...detailUnitProps,
  ...detailGroupProps,
  className: detailTextClass,
}

interface WordExampleSectionProps {
  readonly word: WordDetailRecord
  readonly autoPlayScene?: string | undefined
  /** Without it nothing is said of an example that is missing. */
  readonly onRetrySentenceZone?: (() => void) | undefined
}

export function WordExampleSection({ word, autoPlayScene, onRetrySentenceZone }: WordExampleSectionProps) {
  // Called above the early returns because a hook has to run on every render, whichever branch
  // follows.
  const { shouldAutoPlayExample } = useWordAutoPlayDecision(autoPlayScene, {
    wordId: word.id,
    detailsRevealed: true,
  })
  const { sentence_zone_status: status } = word
  // With a retry handler, loading and error win over an example the word may already hold. Other
  // statuses such as context_missing go on to the choice below.
  if (onRetrySentenceZone && (status === 'loading' || status === 'error')) {
    return (
      <section {...sectionProps}>
        <WordDetailSectionHeading>{heading}</WordDetailSectionHeading>
        <SentenceZoneStatus status={status} zoneLabel={heading} onRetry={onRetrySentenceZone} />
      </section>
    )
  }
  // The list holds at most one sentence, so an empty one leaves example undefined, and the check
  // below covers that as well as a sentence with empty text.
  const [example] = selectExamplesByBand(word).examples
  if (!example?.sentence) return null
  return (
    <SentenceSourceProvider source={word.content_source}>
      <WordExampleBlock key={example.id} word={word} example={example} autoPlay={shouldAutoPlayExample} />
    </SentenceSourceProvider>
  )
}

interface WordExampleBlockProps {
  readonly word: WordDetailRecord
  readonly example: WordSentence
  readonly autoPlay: boolean
}

function WordExampleBlock({ word, example, autoPlay }: WordExampleBlockProps) {
  const { id, sentence, translation } = example
  // The hook reads the source from context, so it has to run below SentenceSourceProvider; that is
  // why this block is a component of its own. Its key is the example's id: another example mounts
  // a new block, and the unmounting one clears its lookup mark.
  const lookUpWord = useSentenceWordLookup({
    text: sentence,
    sentenceKind: 'example',
    sentenceId: id,
    zoneBookId: word.book_id,
  })
  return (
    <section {...sectionProps}>
      <WordDetailSectionHeading
        trailing={
          word.book_id && (
            <span className="-my-0.5 -ms-2">
              <SentenceAudioButton
                bookId={word.book_id}
                sentenceKind="example"
                sentenceId={id}
                source={word.content_source}
                label={heading}
                autoPlay={autoPlay}
              />
            </span>
          )
        }
      >
        {heading}
      </WordDetailSectionHeading>
      <p lang="en" className="text-reading wrap-anywhere" onContextMenu={lookUpWord}>
        <TargetWordHighlight text={sentence} word={word.spelling} surface={matchedSurfaceOf(example)} />
      </p>
      {translation && (
        <p lang="zh-CN" className="text-reading text-muted-foreground">
          {translation}
        </p>
      )}
    </section>
  )
}
