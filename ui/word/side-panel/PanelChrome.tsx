/*
 * Draws up to two buttons in a panel's corner and gives the class that says how much room they
 * take. Both exports go by the same close and aside props, so a panel has to hand the same ones to
 * each, or its title would keep clear of the wrong width. The class only sets a CSS variable,
 * which reaches the title by inheritance and so belongs on an element around it.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { SidebarIcon } from '@/ui/kit/icons/icons'
import { panelCompactRowClass, panelInsetClass } from '@/ui/kit/page/PanelTopRow'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

export interface PanelChromeProps {
  readonly close?: { readonly label: string; readonly onClose: () => void } | undefined
  /** Shows or hides what the screen has beside the panel. */
  readonly aside?:
    | { readonly visible: boolean; readonly onToggle: () => void; readonly contentHint: string }
    | undefined
}

/** How far the buttons reach in from the panel's end, by their number. The title keeps clear of them. */
const chromeInsetClasses = [
  '',
  '[--sticky-topic-chrome-inset:calc(var(--spacing-inset-panel)+var(--spacing-control-sm)+var(--spacing))]',
  '[--sticky-topic-chrome-inset:calc(var(--spacing-inset-panel)+var(--spacing-control-sm)*2+var(--spacing)*2)]',
]

/**
 * The number of props that are there is the index: none gives the empty string, either one gives a
 * single button's width, both give two. The classes are written out in full because Tailwind finds
 * them by scanning the source, and one put together from the number would get no CSS. A third
 * button needs a fourth entry.
 */
export const chromeInsetClass = ({ close, aside }: PanelChromeProps) =>
  chromeInsetClasses[[close, aside].filter(Boolean).length]

/** The buttons in the panel's corner. */
export function PanelChrome({ close, aside, inert }: PanelChromeProps & { readonly inert: boolean }) {
  if (!close && !aside) return null
  // Says what a press will do, not how things are: a visible aside gives 隐藏.
  const verb = aside?.visible ? '隐藏' : '显示'
  // The row spans the whole width of the panel, so it lets the pointer through and only its
  // children take it. Otherwise it would cover what lies beneath.
  return (
    <div
      data-slot="word-side-panel-chrome"
      inert={inert}
      className={mergeClassNames(
        'pointer-events-none absolute inset-x-0 top-0 z-(--sf-sticky-layer) flex items-center justify-end gap-1 *:pointer-events-auto',
        panelCompactRowClass,
        panelInsetClass,
      )}
    >
      {aside && (
        <Tooltip>
          <TooltipTrigger
            render={<Button type="button" variant="ghost" size="icon-sm" />}
            aria-label={`${verb}辅助栏`}
            onClick={aside.onToggle}
          >
            <SidebarIcon className="-scale-x-100" />
          </TooltipTrigger>
          <TooltipContent side="bottom">{`${verb}${aside.contentHint}`}</TooltipContent>
        </Tooltip>
      )}
      {close && <CloseButton label={close.label} onClick={close.onClose} />}
    </div>
  )
}
