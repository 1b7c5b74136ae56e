import { overlayPopoverSurfaceClass, overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'

/** Grows into its place, and fades out where it stands. */
export const dialogSurfaceMotion = [
  'transition-[opacity,scale] duration-(--motion-duration-base) ease-(--motion-ease-out)',
  'starting:scale-96 starting:opacity-0',
  'data-ending-style:opacity-0 data-ending-style:duration-(--motion-duration-fast) data-ending-style:ease-(--motion-ease-exit)',
].join(' ')

export const dialogBackdropClass = [
  'fixed inset-0 z-50 bg-scrim',
  'transition-opacity duration-(--motion-duration-base) ease-(--motion-ease-out)',
  'starting:opacity-0',
  'data-ending-style:opacity-0 data-ending-style:duration-(--motion-duration-fast) data-ending-style:ease-(--motion-ease-exit)',
].join(' ')

/** The horizontal padding of a dialog's content, for sections that reach from edge to edge. */
export const dialogInsetClass = 'px-5'

/** The column in which a dialog lays out its parts. */
export const dialogColumnClass = 'flex flex-col gap-4 p-5'

const placed = 'fixed z-50 flex flex-col rounded-xl text-body outline-none'
const bounded = `${overlayPopoverSurfaceClass} inset-0 m-auto h-fit max-h-(--dialog-max-height) w-[calc(100%-2rem)] overflow-hidden`

/** The sizes that are as high as their content, up to the window's height. */
export const boundedSizes = {
  sm: `${bounded} max-w-80`,
  default: `${bounded} max-w-96`,
  md: `${bounded} max-w-[28rem]`,
  lg: `${bounded} max-w-[32rem]`,
  xl: `${bounded} max-w-[36rem]`,
  '2xl': `${bounded} max-w-[42rem]`,
  '3xl': `${bounded} max-w-[48rem]`,
  '4xl': `${bounded} max-w-[56rem]`,
}

export const dialogSurfaceClasses = defineVariantClasses(placed, {
  variants: {
    size: {
      ...boundedSizes,
      settings: `${overlaySurfaceClass} inset-0 m-auto h-[80dvh] w-[calc(100%-2rem)] max-w-[48rem] overflow-hidden`,
      'near-fullscreen': `${overlaySurfaceClass} inset-4 overflow-hidden`,
      'near-fullscreen-snug': `${overlaySurfaceClass} inset-x-6 top-[calc(var(--wco-height)+var(--spacing-section))] bottom-6 overflow-hidden`,
      // Its content begins below the title bar, whose buttons stay in reach.
      fullscreen: `${overlayPopoverSurfaceClass} inset-0 gap-4 rounded-none border-0 p-5 pt-[calc(var(--wco-height)+--spacing(5))]`,
    },
  },
})
