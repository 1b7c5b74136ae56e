import type { UnjudgedSource } from '@/ui/session/list-judging/judgment-list-requests'

interface JudgmentListCopy {
  readonly title: string
  readonly info: string
  readonly emptyTitle: string
}

const info = '这些词你打过标记或纯背过，算学过，但还没亲自判断。勾选后判一下，它们就会按你的记忆安排复习。'

const TEXTS: Readonly<Record<UnjudgedSource, JudgmentListCopy>> = {
  home_list: { title: '未判断的词', info, emptyTitle: '没有未判断的词' },
  smart_review_list: {
    title: '没判断过的词',
    info: `${info}不判也没关系，它们会一直留在这里。`,
    emptyTitle: '没有没判断过的词',
  },
}

export const judgmentListSourceCopy = (source: UnjudgedSource) => TEXTS[source]
