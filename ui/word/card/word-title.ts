import { defineVariantClasses } from '@/ui/kit/theme/class-names'

/** `recall`: the learner still has to remember what the word means. */
export type TitlePhase = 'recall' | 'detail'

const titleClasses = defineVariantClasses(
  'text-[length:var(--fit-font-size,var(--fit-font-size-max))] leading-tight font-bold tracking-tight whitespace-nowrap text-foreground',
  {
    variants: {
      variant: {
        session:
          'data-[phase=recall]:[--fit-font-size-max:3.25rem] [--fit-font-size-max:2.5rem] [--fit-font-size-min:1rem] text-center whitespace-normal wrap-anywhere',
        topic:
          'data-[state=stuck]:[--fit-font-size-max:1.25rem] [--fit-font-size-max:1.75rem] [--fit-font-size-min:1rem]',
        popover: '[--fit-font-size-max:1.5rem] [--fit-font-size-min:0.875rem]',
      },
    },
  },
)

/** Long and short words take the same height, so that what follows is always found in the same place. */
export const sessionTitleRowClass = 'flex min-h-[3.125rem] w-full items-center justify-center'

/** The look of a spelling as a title. Its size is fitted to the room that there is. */
export function wordTitleClass(variant: 'session' | 'topic' | 'popover'): string {
  return titleClasses({ variant })
}
