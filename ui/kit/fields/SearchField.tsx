/*
 * Picks one of two search fields by `variant` and hands it the remaining props; `variant` itself
 * is taken out first and goes no further.
 */
import { ExpandableSearchField, type ExpandableSearchFieldProps } from './ExpandableSearchField'
import { FilledSearchField, type FilledSearchFieldProps } from './FilledSearchField'

/**
 * Ties each variant to its own props. Only the expandable side may leave `variant` out, so after
 * the check for 'filled' an undefined one narrows to it.
 */
export type SearchFieldProps =
  | (FilledSearchFieldProps & { readonly variant: 'filled' })
  | (ExpandableSearchFieldProps & { readonly variant?: 'expandable' })

export function SearchField(props: SearchFieldProps) {
  if (props.variant === 'filled') {
    const { variant, ...filled } = props
    return <FilledSearchField {...filled} />
  }
  const { variant, ...expandable } = props
  return <ExpandableSearchField {...expandable} />
}
