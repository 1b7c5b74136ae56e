import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { sampleEntry } from '@/ui/word/notebook/entry-fixtures'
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

test('entries are removed one after the other without a way back through the list', async () => {
  drawOnPage(<Entries />)
  const removal = (spelling: string) => page.getByRole('button', { name: `移除 ${spelling}` })
  removal('bold').element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(removal('calm')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(removal('able')).toHaveFocus()
})
