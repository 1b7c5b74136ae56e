/** A sentence as the reader sets it, and its translation. What measures them takes the same classes. */
export const heroTextClass =
  '-mx-(--reader-bleed) px-(--reader-bleed) text-(length:--reader-hero-size) leading-(--reader-hero-leading) text-content-foreground wrap-anywhere'

export const translationTextClass =
  'mt-1 text-reading text-pretty leading-(--reader-translation-leading) text-muted-foreground wrap-anywhere'
