/*
 * Gives the `speed` address a component that needs no props.
 */
import { PagedPracticeRoute } from './PagedPracticeRoute'

export const SpeedPracticeRoute = () => <PagedPracticeRoute mode="speed" />
