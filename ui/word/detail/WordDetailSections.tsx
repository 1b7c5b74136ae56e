/*
 * Puts the parts of a word's details in their teaching order and leaves out those without content.
 * The whole is one focusable group: key presses from inside bubble up to it, and
 * `stepThroughDetails` moves the focus among the units that carry `detailUnitProps`. Props for the
 * examples and the collocations are only passed through to the components that use them. Whether
 * the materials start open comes from the learner's local preferences.
 */
import type { KeyboardEvent } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { isEditableElement, isImeComposing } from '@/ui/core/keys/key-guards'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { DetailText } from './DetailText'
import { detailGroupProps, detailUnitProps, isDetailFocusKey, moveWordDetailFocus } from './detail-focus'
import { detailTextClass } from './detail-unit-class'
import { type CollocationRetry, WordDetailMaterials } from './WordDetailMaterials'
import { WordExampleSection } from './WordExampleSection'

/** `learning-reveal`: the learner has just recalled the word. */
export type WordDetailScene = 'static-main' | 'learning-reveal'

export interface WordDetailSectionsProps extends CollocationRetry {
  readonly word: WordDetailRecord
  readonly markupLinks: readonly MarkupLinkRecord[]
  /**
   * Even when set, the section appears only if the word has an etymology text.
   */
  readonly showEtymology?: boolean
  /**
   * Decides whether the materials can be folded: `learning-reveal` allows it, `static-main` keeps
   * them open.
   */
  readonly scene?: WordDetailScene
  /**
   * Has no effect without the etymology section, since the hint stands in its heading.
   */
  readonly showLearnedRootHint?: boolean
  readonly showMaterials?: boolean
  readonly autoPlayScene?: string | undefined
  readonly onRetrySentenceZone?: (() => void) | undefined
}

/** Everything that is taught about a word, from its meaning to its relatives. */
export function WordDetailSections({
  word,
  markupLinks,
  showEtymology = false,
  scene = 'static-main',
  showLearnedRootHint = true,
  showMaterials = true,
  autoPlayScene,
  onRetrySentenceZone,
  ...collocationRetry
}: WordDetailSectionsProps) {
  const expandMaterials = useLocalPreferencesStore((state) => state.expandWordMaterials)
  const definition = definitionLines(word.definition_cn)
  // Shared by the three marked-up texts, which differ only in id, field and text.
  const textProps = { wordId: word.id, markupLinks }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set is for inputs.
    <div
      role="group"
      aria-label="单词详情内容"
      aria-keyshortcuts="ArrowUp ArrowDown BracketLeft BracketRight"
      data-reading-focus=""
      // biome-ignore lint/a11y/noNoninteractiveTabindex: from here the arrow keys step through the text.
      tabIndex={0}
      onKeyDown={stepThroughDetails}
      className={`${detailTextClass} flex flex-col gap-section`}
    >
      {definition.length > 0 && (
        <p
          lang="zh-CN"
          data-word-section="definition"
          {...detailUnitProps}
          {...detailGroupProps}
          className={`${detailTextClass} text-lead font-medium whitespace-pre-line`}
        >
          {definition.join('\n')}
        </p>
      )}
      {word.from_root_seen && (
        <p data-slot="root-seen-hint" className="not-first:-mt-3 text-caption text-muted-foreground">
          在词根澜越看过
        </p>
      )}
      {word.memory_markup && (
        <DetailText id="memory" field="memory_markup" text={word.memory_markup} {...textProps} />
      )}
      {word.root_affix_accumulation && (
        <DetailText
          id="root-affix"
          field="root_affix_accumulation"
          text={word.root_affix_accumulation}
          {...textProps}
        />
      )}
      {showEtymology && word.etymology_markup && (
        <DetailText
          id="etymology"
          field="etymology_markup"
          text={word.etymology_markup}
          trailing={showLearnedRootHint && <LearnedRootHint word={word} />}
          {...textProps}
        />
      )}
      <WordExampleSection
        word={word}
        autoPlayScene={autoPlayScene}
        onRetrySentenceZone={onRetrySentenceZone}
      />
      {showMaterials && (
        <WordDetailMaterials
          word={word}
          mode={scene === 'learning-reveal' ? 'reveal' : 'static'}
          expandByDefault={expandMaterials}
          {...collocationRetry}
        />
      )}
    </div>
  )
}

/** Each part of speech keeps its line. */
function definitionLines(definition: string | null): readonly string[] {
  // A missing definition is treated as an empty one. Lines with nothing left after `meaningText`
  // are dropped, and when none remain the caller draws no paragraph.
  return (definition ?? '').split('\n').map(meaningText).filter(Boolean)
}

/** The keys also scroll the screen around, so they must not get there. */
function stepThroughDetails(event: KeyboardEvent<HTMLElement>) {
  const { key, target, currentTarget, nativeEvent } = event
  // Shift isn't counted, so a key pressed with it can still move the focus.
  const isChord = event.ctrlKey || event.metaKey || event.altKey
  // While an input method is composing, the arrows belong to its list of candidates.
  if (!isDetailFocusKey(key) || isChord || isImeComposing(nativeEvent)) return
  // In a field the same keys move the caret or type a bracket.
  if (target instanceof Element && isEditableElement(target)) return
  // When the focus didn't move, the event goes on untouched, and the key can still scroll the
  // page.
  if (!moveWordDetailFocus(currentTarget, key, document.activeElement)) return
  event.preventDefault()
  event.stopPropagation()
}

/**
 * Names the roots through which the learner has already met this word's parts, and draws nothing
 * when no spelling is known.
 */
function LearnedRootHint({ word }: { readonly word: WordDetailRecord }) {
  // Marks without a spelling are dropped, or the joined text would show separators with nothing
  // between them.
  const spellings = word.analysis_seen_marks.map((mark) => mark.root_spelling).filter(Boolean)
  if (spellings.length === 0) return null
  return (
    <span data-slot="learned-root-hint" className="text-caption text-muted-foreground">
      已在词根 {spellings.join('、')} 中学过
    </span>
  )
}
