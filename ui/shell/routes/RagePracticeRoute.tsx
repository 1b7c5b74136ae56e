/*
 * Gives the `rage` address a component that needs no props.
 */
import { PagedPracticeRoute } from './PagedPracticeRoute'

export const RagePracticeRoute = () => <PagedPracticeRoute mode="rage" />
