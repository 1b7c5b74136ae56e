import { PageTitle } from '@/ui/kit/page/PageTitle'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { judgmentListSourceCopy } from './judgment-list-copy'
import type { UnjudgedList } from './unjudged-list'
import { useJudgmentListView } from './use-judgment-list-view'

/** Words that count as learned although the learner never judged them, to be judged together. */
export function JudgmentListPage({ bookId, source }: UnjudgedList) {
  const { busy, body, tools, remaining, sessionFacts } = useJudgmentListView({ bookId, source })
  const { title, info } = judgmentListSourceCopy(source)
  return (
    <SessionPreviewShell
      testIds={{ layout: 'judgment-list-layout' }}
      width="medium"
      headerWidth="medium"
      footerWidth="medium"
      header={<PageTitle>{title}</PageTitle>}
      info={<InfoTip label="这些词是什么">{info}</InfoTip>}
      persistentFacts={remaining && <p className="text-muted-foreground tabular-nums">{remaining}</p>}
      sessionFacts={sessionFacts}
      tools={tools}
      contentBusy={busy}
      content={body}
    />
  )
}
