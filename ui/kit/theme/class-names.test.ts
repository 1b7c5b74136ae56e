/*
 * Pins down which classes survive when lists are merged, for direct calls and for cva variants
 * that pass through the same merge. Results are compared as whole strings, so the order of the
 * surviving classes counts too.
 */
import type { ClassNameValue } from 'tailwind-merge'
import { expect, it } from 'vitest'
import { defineVariantClasses, mergeClassNames } from './class-names'

// A later class removes an earlier one of the same group: `text-caption` is a font size, so it
// replaces `text-body` but leaves the colour beside it.
it.each<[ClassNameValue[], string]>([
  [['text-body text-muted-foreground', 'text-caption'], 'text-muted-foreground text-caption'],
  [['text-sm', 'text-control-sm'], 'text-control-sm'],
  [['h-control-md px-control-inset-lg', 'h-control-sm'], 'px-control-inset-lg h-control-sm'],
  [['size-icon-sm', 'size-4'], 'size-4'],
  [['max-w-control-md', 'max-w-none'], 'max-w-none'],
  [['gap-section min-w-control-sm', 'gap-2 min-w-0'], 'gap-section min-w-control-sm gap-2 min-w-0'],
  [['hover:bg-accent', 'bg-card'], 'hover:bg-accent bg-card'],
  [['shadow-(--elevation-1) rounded-lg', 'shadow-none rounded-md'], 'shadow-none rounded-md'],
  [['list-row-surface', false, undefined, '', ['a', ['b']]], 'list-row-surface a b'],
])('merges %j', (classes, merged) => {
  expect(mergeClassNames(classes)).toBe(merged)
})

it('lays variants, their combinations and the caller over the base', () => {
  const classes = defineVariantClasses('rounded-lg p-1', {
    variants: {
      variant: { plain: 'bg-card', pill: 'bg-muted' },
      size: { sm: 'h-control-sm rounded-md', md: 'h-control-md' },
    },
    compoundVariants: [{ variant: 'pill', className: 'p-0' }],
    defaultVariants: { variant: 'plain', size: 'md' },
  })
  expect(classes()).toBe('rounded-lg p-1 bg-card h-control-md')
  // The base's `rounded-lg` loses to the size, its `p-1` to the combination's `p-0`, and the
  // pill's `bg-muted` to the caller.
  expect(classes({ variant: 'pill', size: 'sm', className: 'bg-accent' })).toBe(
    'h-control-sm rounded-md p-0 bg-accent',
  )
})
