import { HomeTodayView } from './HomeTodayView'
import { useHomeData } from './use-home-data'

/** The first page after signing in: what today asks of the learner, and the one button that begins it. */
export function HomePage() {
  return <HomeTodayView data={useHomeData()} />
}
