/*
 * Checks where the focus goes when a row's removal button disappears together with its entry. A
 * small list keeps three entries in state and drops one on removal, which unmounts its row and so
 * sets off the move of the focus. One test removes by keyboard and expects to go on at a
 * neighbour, the other by mouse and expects no such move.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import { VocabularyRowActions } from './VocabularyRowActions'

function Entries() {
  const [entries, setEntries] = useState(['able', 'bold', 'calm'].map((spelling) => sampleEntry(spelling)))
  return (
    <ScrollView tabIndex={-1}>
      {entries.map((entry) => (
        <VocabularyRowActions
          key={entry.id}
          entry={entry}
          onMarkKnown={() => {}}
          onRemove={() => setEntries(entries.filter((other) => other !== entry))}
        />
      ))}
    </ScrollView>
  )
}

const removal = (spelling: string) => page.getByRole('button', { name: `移除 ${spelling}` })

test('entries are removed one after the other without a way back through the list', async () => {
  drawOnPage(<Entries />)
  removal('able').element().focus()
  // Two Tabs lead from the removal of able to that of bold, which Enter then removes.
  await userEvent.keyboard('{Tab}{Tab}{Enter}')
  await expect.element(removal('calm')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  // Nothing follows calm, so the focus falls back to the entry before it.
  await expect.element(removal('able')).toHaveFocus()
})

test('after a click, no key removes another entry', async () => {
  drawOnPage(<Entries />)
  await removal('bold').click()
  await expect.element(removal('bold')).not.toBeInTheDocument()
  // The focus would move in the next frame.
  await new Promise(requestAnimationFrame)
  // Had the focus moved to calm, the space bar would press its button and remove it.
  await userEvent.keyboard(' ')
  await expect.element(removal('calm')).toBeInTheDocument()
})
