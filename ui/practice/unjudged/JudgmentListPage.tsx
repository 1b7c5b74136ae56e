import type { UnjudgedList } from './unjudged-source'

// NOT BUILT
export function JudgmentListPage({ source }: UnjudgedList) {
  return <p>{source}</p>
}
