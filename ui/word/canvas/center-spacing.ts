import { pageContentWidthClasses } from '@/ui/kit/page/content-width'

/** Around everything on the card. Its placeholder has the same, so that nothing moves when the word arrives. */
export const centerContentClass = 'relative flex w-full flex-col gap-8 px-8 pt-10 pb-12'

export const centerTextClass = `flex shrink-0 flex-col gap-8 self-center ${pageContentWidthClasses.reading}`

/** Between the paddings of the card. */
export const centerTextWidth = (cardWidth: number) => `calc(${cardWidth}px - var(--spacing) * 16)`
