import type { UnjudgedSource } from '@/ui/session/list-judging/judgment-list-requests'

export interface UnjudgedList {
  readonly bookId: string
  readonly source: UnjudgedSource
}
