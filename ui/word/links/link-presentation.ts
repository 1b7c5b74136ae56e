// NOT BUILT
import type { MarkupLinkRecord, MarkupTargetType } from '@/shared/contracts/content/markup-block'

export type MarkupLinkForm = 'plain' | 'dashed' | 'pill'
export type MarkupLinkBehavior = 'none' | 'navigate' | 'inspect' | 'popover'

export interface MarkupLinkOptions {
  readonly navigate?: boolean
  readonly inspect?: boolean
  readonly popover?: boolean
}

export interface MarkupLinkPresentation {
  readonly form: MarkupLinkForm
  readonly behavior: MarkupLinkBehavior
}

export function normalizeMarkupTargetType(_link: MarkupLinkRecord | undefined): MarkupTargetType | undefined {
  return undefined
}

export function resolveMarkupLinkPresentation(
  _link: MarkupLinkRecord | undefined,
  _options: MarkupLinkOptions,
): MarkupLinkPresentation {
  return { form: 'plain', behavior: 'none' }
}

export function markupLinkClass(_form: MarkupLinkForm): string {
  return ''
}
