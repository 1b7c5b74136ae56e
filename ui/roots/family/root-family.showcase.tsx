/*
 * Draws the sections and short views of a root side by side from sample data, without a server.
 * The pages in family are put into a query client under the keys that the components' own queries
 * use, so each component finds its data as if it had been loaded. A section that is to be shown in
 * a new state needs just a new entry in family, as both the cache and the list of sections are
 * made from its keys.
 */
import { type InfiniteData, QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useState } from 'react'
import type { RootFamilySectionPage } from '@/shared/contracts/content/root-family'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { sampleDeferral } from '@/ui/word/content/words.fixture'
import { sampleItem, samplePage, sampleRoot, sampleSection } from './family.fixture'
import { RootCompactContent } from './RootCompactContent'
import { RootFullSection } from './RootFullSection'
import { RootMemorySkeleton } from './RootMemorySkeleton'
import { rootFamilyOutlineQuery, rootFamilySectionQuery } from './root-family-queries'

export const title = '词根的章节'

const memory =
  '遇到敬佩的人，忍不住一再（re）回头看（spect），这就是 [[respect]]。\n走进去（in）看是 [[inspect]]，伸长脖子往外（ex）看是 [[expect]]，往前（pro）看见的是 [[prospect]]。'

const words = [
  ['keep', '/kiːp/', 'v. 保持；保留；饲养', '把钥匙（key）交给 [[keeper]]，他会替你一直保管。'],
  ['look', '/lʊk/', 'v. 看；看起来 n. 外表', '两个 o 像一双睁大的眼睛：睁大眼睛去 [[look]]。'],
  ['over', '/ˈəʊvə(r)/', 'prep. 在……上方；超过', '翻过 [[-over-]] 这座山，就到了另一边。'],
] as const

/**
 * 巧记： stands alone on its line because only a whole line counts as a label; 音标： and 释义： share
 * theirs with a value and stay part of the text.
 */
const metaWords = words.map(([word, sound, meaning, text]) =>
  sampleItem(`[[${word}]]\n音标：${sound}\n释义：${meaning}\n巧记：\n${text}`, {
    audio_url: '/media/none.mp3',
  }),
)

/**
 * The keys serve as the headings in the cache and give the order on the page. Among the entries,
 * 元词汇一个 holds a single word, 词汇举例 has a total above its two rows, 来源 is withheld by a quota, and
 * 易混辨析 has a next page.
 */
const family: Readonly<Record<string, RootFamilySectionPage>> = {
  巧记: samplePage([sampleItem(memory)]),
  元词汇: samplePage(metaWords),
  元词汇一个: samplePage(metaWords.slice(0, 1)),
  词汇举例: samplePage(
    [
      sampleItem('[[respect]] n. 尊敬；尊重 v. 尊敬\n[[-re-]] 回 + [[-spect-]] 看 → 回头再看一眼 → 尊敬', {
        pronunciation: '/rɪˈspekt/',
      }),
      sampleItem('[[inspect]] v. 检查；视察\n[[-in-]] 进入 + [[-spect-]] 看 → 走进去看 → 检查', {
        pronunciation: '/ɪnˈspekt/',
      }),
    ],
    { total: 25 },
  ),
  同近义词根: samplePage([
    sampleItem('[[-vid-]] 也是“看”，重在看见：[[vision]] 视力、[[evidence]] 证据。'),
    sampleItem('[[-scop-]] 是借助仪器看：[[telescope]] 望远镜、[[microscope]] 显微镜。'),
  ]),
  来源: samplePage([], { total: 1 }, [sampleDeferral({ category: 'root_affix_section' })]),
  易混辨析: samplePage([sampleItem('[[respectful]] 是恭敬的，[[respective]] 是各自的。')], { cursor: '1' }),
}

/** The last section has failed at its second page. */
function createClient(): QueryClient {
  // Seeded data never grows stale, so drawing a section doesn't send a request for it.
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } })
  for (const [heading, page] of Object.entries(family)) {
    const { queryKey } = rootFamilySectionQuery('spect', heading, null, 'us')
    // An infinite query keeps one page param for each page; null is that of the first.
    client.setQueryData<InfiniteData<RootFamilySectionPage>>(queryKey, { pages: [page], pageParams: [null] })
    if (page.content.cursor) {
      // Changes the state of the query after its data is set, so the page already read stays and
      // the failure shows beside it.
      client
        .getQueryCache()
        .find({ queryKey })
        ?.setState({ status: 'error', error: new Error('') })
    }
  }
  // A short view of a base needs the outline to learn of its words; this one names 元词汇, whose page
  // is seeded above.
  client.setQueryData(rootFamilyOutlineQuery('spect', null).queryKey, {
    content: { ...sampleRoot(), sections: [sampleSection('元词汇')] },
  })
  return client
}

export default function RootFamilyShowcase() {
  // The function is passed, not called, so React runs it for the first render only and the seeded
  // cache outlives later ones.
  const [client] = useState(createClient)
  return (
    <QueryClientProvider client={client}>
      <div className="flex max-w-160 flex-col gap-section">
        <RootMemorySkeleton />
        {Object.keys(family).map((heading) => (
          <RootFullSection
            key={heading}
            rootId="spect"
            section={{
              ...sampleSection(heading),
              ...(heading.startsWith('元词汇') && { heading: '元词汇', role: 'meta' }),
            }}
            bookId={null}
            onWordClick={heading === '同近义词根' ? () => {} : undefined}
            renderBlocked={renderBlockedStateFallback}
          />
        ))}
        <RootCompactContent
          root={sampleRoot({ memory_method: memory, markup_links: sampleItem(memory).markup_links })}
        />
        <RootCompactContent root={sampleRoot()} />
        <RootCompactContent root={sampleRoot({ root_type: 'base' })} />
      </div>
    </QueryClientProvider>
  )
}
