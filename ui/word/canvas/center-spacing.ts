import { pageContentWidthClasses } from '@/ui/kit/page/content-width'

/** Around everything on the card. Its placeholder has the same, so that nothing moves when the word arrives. */
export const centerContentClass = 'relative flex w-full flex-col gap-8 px-8 pt-10 pb-12'

/**
 * The card's text. `--canvas-center-width` is how wide the card is going to be once its columns stand still: no line
 * wraps anew while they move.
 */
export const centerTextClass = `flex w-[calc(var(--canvas-center-width)-var(--spacing)*16)] shrink-0 flex-col gap-8 self-center ${pageContentWidthClasses.reading}`
