/*
 * Copies the value of one field, with the field's label in the button text before and after.
 */
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import type { CopyableField } from './blocked-state'

export function CopyableFieldButton({ field }: { readonly field: CopyableField }) {
  const { label, value } = field
  return (
    <CopyButton text={value} idleLabel={`复制${label}`} copiedLabel={`已复制${label}`} fallback={field} />
  )
}
