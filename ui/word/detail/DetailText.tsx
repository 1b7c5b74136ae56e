/*
 * Shows one marked-up text of a word as a section that the detail keys can reach. The word's id
 * and the field go to the links inside through a context, which tells them where they stand. An
 * empty text isn't caught here; `WordDetailSections` leaves the component out instead.
 */
import type { ReactNode } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { MarkupText } from '@/ui/word/markup/MarkupText'
import { renderNavigableMarkupLink } from '@/ui/word/markup/render-markup-link'
import { detailGroupProps, detailUnitProps } from './detail-focus'
import { type DetailSectionId, detailSectionTitles } from './detail-sections'
import { detailTextClass } from './detail-unit-class'
import { WordDetailSectionHeading } from './WordDetailSectionHeading'

interface DetailTextProps {
  /**
   * Picks the title and marks the section. It isn't the field's name: `memory` goes with
   * `memory_markup`.
   */
  readonly id: DetailSectionId
  readonly wordId: string
  /** The member of the word that holds the text. */
  readonly field: 'memory_markup' | 'root_affix_accumulation' | 'etymology_markup'
  readonly text: string
  readonly markupLinks: readonly MarkupLinkRecord[]
  /**
   * Handed to the heading, which places it after the title in the same row.
   */
  readonly trailing?: ReactNode
}

/** One text about a word under its title. */
export function DetailText({ id, wordId, field, text, markupLinks, trailing }: DetailTextProps) {
  return (
    <section data-word-section={id} {...detailUnitProps} {...detailGroupProps} className={detailTextClass}>
      <WordDetailSectionHeading trailing={trailing}>{detailSectionTitles[id]}</WordDetailSectionHeading>
      <MarkupSourceProvider source={{ type: 'word', id: wordId, field }}>
        <MarkupText
          text={text}
          markupLinks={markupLinks}
          renderMarkupLink={renderNavigableMarkupLink}
          className="text-reading"
        />
      </MarkupSourceProvider>
    </section>
  )
}
