import type { ErrorComponentProps } from '@tanstack/react-router'
import { RouteError } from '@/ui/shell/route-frame/RouteError'

/** The notebook could not be drawn; sidebar and top bar stay. */
export function VocabularyRouteError({ error }: ErrorComponentProps) {
  return <RouteError error={error} boundary="vocabulary-segment" placement="region" />
}
