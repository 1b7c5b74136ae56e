import { queryOptions, type UseQueryOptions } from '@tanstack/react-query'
import { createContext, type ReactNode, useContext } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { RootRecord, WordDetail } from '@/shared/contracts/content/word-detail'
import { queryKeys } from '@/ui/core/cache/query-keys'

export interface ExploredTarget {
  readonly targetType: MarkupTargetType
  readonly targetId: string
  readonly source: MarkupSource | null
}

/** A word as a popover gets it: without its sentences, which follow. */
export interface ExploredWord extends Readonly<WordDetail> {
  readonly content_source?: MarkupSource | null | undefined
  readonly content_deferral?: QuotaDeferral | undefined
}

export interface ExploredRoot extends Readonly<Omit<RootRecord, 'memory_method'>> {
  readonly memory_method?: string | null | undefined
}

export type ExploredContent =
  | { readonly kind: 'word'; readonly data: ExploredWord }
  | { readonly kind: 'root'; readonly data: ExploredRoot }

export interface ActionMenuParameters extends ExploredTarget {
  readonly title: string
  /** Null: not in the notebook. Undefined: nobody knows, and the notebook isn't offered. */
  readonly vocabularyId: string | null | undefined
  /** The book that a word's sentences belong to. */
  readonly contentBookId: string | null | undefined
  readonly closePopover: () => void
}

/** Draws the menu around the given items. */
export type RenderActionMenu = (items: ReactNode) => ReactNode

export interface ZoneOfWord {
  readonly wordId: string
  readonly contentBookId: string
  readonly source: MarkupSource | null
}

type ZoneQuery = UseQueryOptions<SentenceZone, Error, SentenceZone, readonly unknown[]>

/** What a popover needs of the application to show a word or a root; handed in by those who can build it. */
export interface ContentExplorerAdapter {
  fetchContent(target: ExploredTarget): Promise<ExploredContent>
  wordSentenceZoneQuery(word: ZoneOfWord): ZoneQuery
  renderActionMenu(parameters: ActionMenuParameters, renderMenu: RenderActionMenu): ReactNode
  renderRootCompactContent(root: ExploredRoot): ReactNode
  /** The way into a root's deep view, with examples from the book. */
  renderRootDeepEntry(root: ExploredRoot, bookId: string | null): ReactNode
  /** Explains why the content is refused; null for any other failure. */
  renderAccessBlocked(error: unknown): ReactNode
  renderQuotaBlocked(error: unknown): ReactNode
}

const nothing = () => null

async function fail(): Promise<never> {
  throw new Error('ContentExplorerAdapter 未注入')
}

const withoutApplication: ContentExplorerAdapter = {
  fetchContent: fail,
  wordSentenceZoneQuery: ({ wordId, contentBookId, source }) =>
    queryOptions({
      queryKey: queryKeys.sentenceZone(wordId, contentBookId, 'free', source),
      queryFn: (): Promise<SentenceZone> => fail(),
    }),
  renderActionMenu: nothing,
  renderRootCompactContent: nothing,
  renderRootDeepEntry: nothing,
  renderAccessBlocked: nothing,
  renderQuotaBlocked: nothing,
}

const AdapterContext = createContext(withoutApplication)

export const ContentExplorerAdapterProvider = AdapterContext

export const useContentExplorerAdapter = (): ContentExplorerAdapter => useContext(AdapterContext)
