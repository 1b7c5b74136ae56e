import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { InfoIcon } from '@/ui/kit/icons/icons'
import { Tooltip, TooltipContent, TooltipTrigger } from './tooltip'

export interface InfoTipProps {
  readonly label: string
  /** A list of texts gives a line to each. */
  readonly children: ReactNode | readonly string[]
}

export function InfoTip({ label, children }: InfoTipProps) {
  const [open, setOpen] = useState(false)
  const description = isTextList(children) ? children.join(' ') : children
  return (
    <Tooltip open={open} onOpenChange={setOpen}>
      <TooltipTrigger
        closeOnClick={false}
        onClick={() => setOpen(true)}
        render={
          <Button
            type="button"
            variant="ghost-muted"
            size="icon-sm"
            aria-label={label}
            aria-description={typeof description === 'string' ? description : undefined}
          />
        }
      >
        <InfoIcon />
      </TooltipTrigger>
      <TooltipContent className="max-w-96 flex-col items-start gap-2 text-pretty text-start">
        {isTextList(children)
          ? children.map((line) => (
              <span key={line} className="block">
                {line}
              </span>
            ))
          : children}
      </TooltipContent>
    </Tooltip>
  )
}

const isTextList = (children: InfoTipProps['children']): children is readonly string[] =>
  Array.isArray(children) && children.every((line) => typeof line === 'string')
