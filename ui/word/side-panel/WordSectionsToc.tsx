/*
 * Lists the sections of a word and finds each by its data attribute in the scrolling column, in
 * place of the default search by element id.
 */
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { listWordDetailSections } from '@/ui/word/detail/detail-sections'
import { ScrollSpyToc } from './ScrollSpyToc'

/** The contents of everything that a side panel tells about a word. */
export function WordSectionsToc({ word }: { readonly word: WordDetailRecord }) {
  return (
    <ScrollSpyToc items={listWordDetailSections(word, true)} findAnchor={findWordSection} label="单词目录" />
  )
}

/**
 * Compares values instead of building a selector, so an id may hold quotes or brackets.
 */
function findWordSection(id: string, viewport: HTMLElement): HTMLElement | null {
  const sections = [...viewport.querySelectorAll<HTMLElement>('[data-word-section]')]
  return sections.find(({ dataset }) => dataset.wordSection === id) ?? null
}
