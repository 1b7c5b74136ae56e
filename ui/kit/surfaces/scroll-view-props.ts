/** Marks a header inside a scroll view that sticks to the top and dissolves into what scrolls under it. */
export const scrollViewStickyHeaderProps = { 'data-scroll-view-sticky-header': '' }

/** Room at the end as wide as the gutter, for an element that stands beside the scrolling content. */
export const scrollViewGutterInsetClass = 'scroll-view-gutter-inset'
