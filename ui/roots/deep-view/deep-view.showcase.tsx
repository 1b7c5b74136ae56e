/*
 * Shows RootDeepContent for three sample roots side by side, with their outlines and section pages
 * already written into the query cache.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { rootFamilySectionQuery } from '@/ui/roots/family/root-family-queries'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import { RootDeepContent } from './RootDeepContent'
import { coverRoot, rePrefix, spectRoot } from './roots.fixture'

export const title = '深入学习'

const samples = [spectRoot, coverRoot, rePrefix]

export default function DeepViewShowcase() {
  const client = useQueryClient()
  // The initializer runs during the first render, before the children mount, so their queries find
  // the cache filled. An effect here would run after their first read.
  useState(() => {
    for (const { root, outline, pages } of samples) {
      client.setQueryData(queryKeys.rootFamilyOutline(root.id, null), outline)
      for (const [section, page] of Object.entries(pages)) {
        const { queryKey } = rootFamilySectionQuery(root.id, section, null, currentWordAccent())
        // The shape of an infinite query: one page, fetched with a null page param.
        client.setQueryData(queryKey, { pages: [page], pageParams: [null] })
      }
    }
  })
  return (
    <div className="flex gap-3">
      {samples.map(({ root }) => (
        <RootDeepContent key={root.id} root={root} bookId={null} placement="inline" />
      ))}
    </div>
  )
}
