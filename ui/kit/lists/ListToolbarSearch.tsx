/*
 * Wraps two search fields for a toolbar, giving the default size before the spread so that a
 * `size` among the props wins.
 */
import { ExpandableSearchField, type ExpandableSearchFieldProps } from '@/ui/kit/fields/ExpandableSearchField'
import { FilledSearchField, type FilledSearchFieldProps } from '@/ui/kit/fields/FilledSearchField'

export function ListToolbarFilledSearch(props: FilledSearchFieldProps) {
  return <FilledSearchField size="default" {...props} />
}

export function ListToolbarExpandableSearch(props: ExpandableSearchFieldProps) {
  return <ExpandableSearchField size="default" {...props} />
}
