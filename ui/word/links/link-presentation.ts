/*
 * Decides how a markup link looks and what a press on it does, from its record and from what the
 * place around it offers. The target is checked first: without a known type and an id that isn't
 * blank, the link is plain text. Words then prefer navigation to inspection, and what is left
 * falls to the popover where there is one. Form and behaviour are picked as a pair, and a table
 * turns the form into class names.
 */
import {
  MARKUP_TARGET_TYPES,
  type MarkupLinkRecord,
  type MarkupTargetType,
} from '@/shared/contracts/content/markup-block'

export type MarkupLinkForm = 'plain' | 'dashed' | 'pill'
export type MarkupLinkBehavior = 'none' | 'navigate' | 'inspect' | 'popover'

/** What the place of a link can do with it. */
export interface MarkupLinkOptions {
  readonly navigate?: boolean
  readonly inspect?: boolean
  readonly popover?: boolean
}

export interface MarkupLinkPresentation {
  readonly form: MarkupLinkForm
  readonly behavior: MarkupLinkBehavior
}

/**
 * Searches the known types instead of casting, so an unknown type or a missing link gives
 * undefined.
 */
export function normalizeMarkupTargetType(link: MarkupLinkRecord | undefined): MarkupTargetType | undefined {
  return MARKUP_TARGET_TYPES.find((type) => type === link?.target_type)
}

/** Whether there is anything that the link could open. */
export function hasMarkupTarget(link: MarkupLinkRecord | undefined): boolean {
  // An id of blanks counts as none: '  ' trims to '', which is false.
  return normalizeMarkupTargetType(link) !== undefined && Boolean(link?.target_id?.trim())
}

/** The form of words in lists, which look like the links in texts. */
export function markupLinkForm({ navigate }: MarkupLinkOptions): MarkupLinkForm {
  // Looks at navigate alone, so inspect by itself gives a pill here, though
  // resolveMarkupLinkPresentation draws such a word dashed.
  return navigate ? 'dashed' : 'pill'
}

export function resolveMarkupLinkPresentation(
  link: MarkupLinkRecord | undefined,
  { navigate, inspect, popover }: MarkupLinkOptions,
): MarkupLinkPresentation {
  if (!hasMarkupTarget(link)) return { form: 'plain', behavior: 'none' }
  const isWord = normalizeMarkupTargetType(link) === 'word'
  // The order is the priority: a word with all three options navigates. A root passes both word
  // lines by, so navigate alone leaves it plain.
  if (isWord && navigate) return { form: 'dashed', behavior: 'navigate' }
  if (isWord && inspect) return { form: 'dashed', behavior: 'inspect' }
  if (popover) return { form: 'pill', behavior: 'popover' }
  return { form: 'plain', behavior: 'none' }
}

/**
 * The Record type makes a new form without classes a type error.
 */
const formClasses: Readonly<Record<MarkupLinkForm, string>> = {
  plain: 'text-foreground',
  dashed: [
    'rounded-sm font-medium text-foreground underline decoration-muted-foreground decoration-dashed decoration-1 underline-offset-4',
    'outline-none transition-colors motion-fade hover:decoration-foreground focus-visible:ring-3 focus-visible:ring-(--focus-ring) motion-reduce:transition-none',
  ].join(' '),
  // Where a link breaks over two lines, each piece is a whole box.
  pill: [
    'cursor-pointer rounded-sm border border-transparent box-decoration-clone bg-clickable-word-surface px-1 text-clickable-word',
    'outline-none transition-[color,background-color,border-color,box-shadow] motion-fade motion-reduce:transition-none',
    'hover:border-foreground hover:bg-clickable-word-surface-hover hover:shadow-sm focus-visible:ring-3 focus-visible:ring-(--focus-ring)',
  ].join(' '),
}

export function markupLinkClass(form: MarkupLinkForm): string {
  return formClasses[form]
}
