import { cva } from 'class-variance-authority'
import { extendTailwindMerge } from 'tailwind-merge'
import { designTokenNames } from '@/shared/contracts/tokens/table'

const namesAfter = (prefix: string) =>
  designTokenNames.filter((name) => name.startsWith(prefix)).map((name) => name.slice(prefix.length))

const textStyles = namesAfter('--text-').filter((name) => !name.includes('--'))
const spacings = namesAfter('--spacing-')

/**
 * Joins class lists; of two classes for the same property the later one stays. The component's own classes come
 * first and the caller's last. Gaps, margins and `min-w` don't know the spacing tokens: `gap-section gap-2` keeps both.
 */
export const mergeClassNames = extendTailwindMerge({
  extend: {
    classGroups: {
      'font-size': [{ text: textStyles }],
      h: [{ h: spacings }],
      'min-h': [{ 'min-h': spacings }],
      'max-h': [{ 'max-h': spacings }],
      w: [{ w: spacings }],
      'max-w': [{ 'max-w': spacings }],
      size: [{ size: spacings }],
      p: [{ p: spacings }],
      px: [{ px: spacings }],
      py: [{ py: spacings }],
      ps: [{ ps: spacings }],
      pe: [{ pe: spacings }],
      pt: [{ pt: spacings }],
      pr: [{ pr: spacings }],
      pb: [{ pb: spacings }],
      pl: [{ pl: spacings }],
    },
  },
})

/** A component's table of looks: base classes, classes for each variant, and which variant stands by default. */
export const defineVariantClasses: typeof cva = (base, config) => {
  const compose = cva(base, config)
  return (chosen) => mergeClassNames(compose(chosen))
}
