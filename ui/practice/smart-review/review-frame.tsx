/*
 * Holds the fixed parts of the smart review preview: widths, header, info tip and busy label.
 */
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { practiceModeCopy } from '@/ui/practice/entry-dialog/practice-mode-copy'

const { title, explainer } = practiceModeCopy('fsrs', 'review')

/** What the preview of smart review looks like, whatever it holds. */
export const reviewFrame = {
  width: 'medium',
  headerWidth: 'medium',
  footerWidth: 'medium',
  header: <PageTitle>{title}</PageTitle>,
  info: <InfoTip label="智能复习怎么安排">{explainer}</InfoTip>,
  contentBusyLabel: '今日到期单词加载中',
} as const

/**
 * Has the wording of the real count, with 000 where its number goes.
 */
export const pendingReviewFacts = [{ label: '这次会过 000 个词', expandable: true }]
