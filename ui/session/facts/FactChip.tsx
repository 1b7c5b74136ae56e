/*
 * Turns a session fact into a pill with an icon and a label. A fact without detail stays a static
 * pill; one with detail becomes the trigger of a popover, whose panel is chosen by the kind of the
 * detail and whose width depends on what its words have to show. The open state lives in the
 * popover component, which hands the panels a way to close it.
 */
import { type ReactNode, useState } from 'react'
import { Pill } from '@/ui/kit/buttons/Pill'
import { pillClasses } from '@/ui/kit/buttons/pill-variants'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { FactBreakdownPanel } from './FactBreakdownPanel'
import { FactWordsPanel } from './FactWordsPanel'
import { factIcons } from './fact-icons'
import { FACT_POPOVER_WIDTHS } from './fact-popover-widths'
import { isNonBlankText } from './non-blank-text'
import type { SessionFact, SessionFactDetail } from './session-fact'

/**
 * The warning tone adds no class, so the icon has no colour of its own set here.
 */
const iconClasses = { default: 'text-muted-foreground', warning: '', success: 'text-success' } as const

/** A fact as a pill, with a popover below it when there is more to say. */
export function FactChip({ fact }: { readonly fact: SessionFact }) {
  const { key, icon, label, tone = 'default', emphasis = false, detail } = fact
  const Icon = factIcons[icon]
  // Success colours the icon alone: the pill itself takes the default tone for everything but a
  // warning.
  const pillTone = tone === 'warning' ? 'warning' : 'default'
  const content = (
    <>
      <Icon className={iconClasses[tone]} />
      <span className={emphasis ? 'font-semibold' : undefined}>{label}</span>
    </>
  )
  if (!detail) {
    return (
      <Pill data-fact={key} className={pillClasses('static', pillTone)}>
        {content}
      </Pill>
    )
  }
  return (
    <FactPopover factKey={key} detail={detail} className={pillClasses('soft', pillTone)}>
      {content}
    </FactPopover>
  )
}

interface FactPopoverProps {
  readonly factKey: string
  readonly detail: SessionFactDetail
  readonly className: string
  readonly children: ReactNode
}

/**
 * The popover is controlled so that it can be closed from two sides: by its own dismissal through
 * `onOpenChange`, and by an action in a panel through `close`.
 */
function FactPopover({ factKey, detail, className, children }: FactPopoverProps) {
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <Popover open={open} onOpenChange={setOpen}>
      <PopoverTrigger data-fact={factKey} className={className}>
        {children}
        <ChevronDownIcon className="text-faint-foreground!" />
      </PopoverTrigger>
      <PopoverContent align="start" className={FACT_POPOVER_WIDTHS[needsWidth(detail) ? 'wide' : 'narrow']}>
        {detail.kind === 'words' ? (
          <FactWordsPanel detail={detail} close={close} />
        ) : (
          <FactBreakdownPanel detail={detail} close={close} />
        )}
      </PopoverContent>
    </Popover>
  )
}

/**
 * One word with a meaning, a trailing element or a tag is enough for the wide popover. A list of
 * bare spellings stays narrow, and so does any breakdown.
 */
function needsWidth(detail: SessionFactDetail): boolean {
  return (
    detail.kind === 'words' &&
    detail.groups.some(({ words }) =>
      words.some(({ meaning, tag, trailing }) => isNonBlankText(meaning) || Boolean(trailing ?? tag)),
    )
  )
}
