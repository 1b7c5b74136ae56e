/*
 * Draws the frame of a link's popover: a head with title and actions that also serves as a drag
 * handle, a scrolling body, and room for a nested popover. The popup element is kept in state, and
 * the hooks for dragging, focus and word keys attach to it once it exists. A press in the head
 * starts a drag only if it lands outside the buttons and the breadcrumb. The note host encloses
 * head and body, so the note item in the menu and the note panel work on the same target.
 */
import { type PointerEvent, type ReactNode, useRef, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ArrowLeftIcon, MoreIcon } from '@/ui/kit/icons/icons'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/kit/popups/dropdown-menu'
import { PopoverContent, type PopoverContentProps } from '@/ui/kit/popups/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import type { RenderActionMenu } from '@/ui/word/links/content-explorer'
import type { MarkupPopoverLayer } from '@/ui/word/links/markup-popover'
import { contentPopoverSurfaceClass } from '@/ui/word/notes/content-popover'
import { NoteHost } from '@/ui/word/notes/NoteHost'
import { NoteMenuItem } from '@/ui/word/notes/NoteMenuItem'
import { NotePanelBody, NotePanelHeader } from '@/ui/word/notes/note-panel'
import type { NoteTarget } from '@/ui/word/notes/note-target'
import { type BreadcrumbStep, PopoverBreadcrumb } from './PopoverBreadcrumb'
import { PopoverTitleRow } from './PopoverTitleRow'
import { popoverPadding } from './popup-drag'
import { useFocusOnNextContent } from './use-focus-on-next-content'
import { usePopupDrag } from './use-popup-drag'

/**
 * These four are not named in the shell's parameters; the rest object collects them and passes
 * them on to PopoverContent.
 */
type Placement = Pick<PopoverContentProps, 'anchor' | 'side' | 'align' | 'finalFocus'>

interface MarkupPopoverShellProps extends Placement {
  readonly layer: Exclude<MarkupPopoverLayer, 'page'>
  readonly kind: 'word' | 'root'
  readonly title: string
  /**
   * Handed to the title row together with the title.
   */
  readonly phonetic: string
  readonly titleAccessory?: ReactNode
  /** Stands below the title. */
  readonly meaning: string
  /**
   * What a note written in this popover belongs to.
   */
  readonly noteTarget: NoteTarget
  readonly breadcrumb: readonly BreadcrumbStep[]
  readonly audioAction: ReactNode
  /**
   * Without it, the popover offers no read action to the word keys.
   */
  readonly onRead?: (() => void) | undefined
  /**
   * Without it, the head has no back button.
   */
  readonly onBack?: (() => void) | undefined
  /**
   * Takes a function that places the menu items. The caller decides which items there are; the
   * shell puts them in its dropdown, below the item for notes.
   */
  readonly renderMenu: (renderMenu: RenderActionMenu) => ReactNode
  readonly onClose: () => void
  readonly children: ReactNode
  /**
   * Stands after the children within the scrolling body, not below it.
   */
  readonly dockedEntry: ReactNode
  /** The learner has gone as far as one can by links. */
  readonly limitHintVisible: boolean
  /** The popover beside this one. */
  readonly nestedPopoverSlot: ReactNode
}

/** The frame of a popover that a link opens, with a head by which it can be moved. */
export function MarkupPopoverShell({
  layer,
  kind,
  title,
  phonetic,
  titleAccessory,
  meaning,
  noteTarget,
  breadcrumb,
  audioAction,
  onRead,
  onBack,
  renderMenu,
  onClose,
  children,
  dockedEntry,
  limitHintVisible,
  nestedPopoverSlot,
  ...placement
}: MarkupPopoverShellProps) {
  // State instead of a ref: when the element mounts, the component renders again and the hooks
  // below receive it. With a ref they would still hold null.
  const [popup, setPopup] = useState<HTMLElement | null>(null)
  // Gets the focus when the popover opens, and is passed to the hook that handles focus when the
  // content changes.
  const bodyRef = useRef<HTMLDivElement>(null)
  // May be missing, hence the optional call in the head. It works from the same anchor that
  // positions the popover.
  const startDrag = usePopupDrag(popup, placement.anchor)
  useFocusOnNextContent(popup, bodyRef, placement.anchor)
  // The last argument switches the capability off when there is nothing to read.
  useWordCapabilities(popup, { read: onRead }, onRead !== undefined)

  // The title row is keyed by the title, so a new title mounts a new row and no state of the old
  // one remains. The nested popover is a child of this one in React but stands outside the note
  // host, so it doesn't take over this note target.
  return (
    <PopoverContent
      {...placement}
      ref={setPopup}
      opensByItself
      collisionPadding={popoverPadding}
      initialFocus={() => {
        // That it has just opened says where the focus is. A ring around all of its text would only disturb.
        bodyRef.current?.focus({ preventScroll: true, focusVisible: false })
        // Returning the element that already has the focus keeps the popover from choosing another
        // one, such as the first button in the head.
        return bodyRef.current
      }}
      aria-label={title}
      data-markup-popover-layer={layer}
      className={mergeClassNames(
        contentPopoverSurfaceClass(kind),
        'select-none duration-(--motion-duration-base) starting:scale-95',
      )}
    >
      <NoteHost target={noteTarget}>
        <NotePanelHeader
          data-markup-popover-header=""
          onPointerDown={(event) => {
            // The head also hears presses on its buttons and in the open menu, so each press is
            // checked before a drag may start.
            if (isDragPress(event)) startDrag?.(event)
          }}
          className="shrink-0"
          // As high as the largest title, so that the text below never moves.
          rowClassName="min-h-7.5"
          before={breadcrumb.length > 0 && <PopoverBreadcrumb steps={breadcrumb} />}
          title={<PopoverTitleRow key={title} title={title} phonetic={phonetic} accessory={titleAccessory} />}
          actions={
            <div data-drag-exempt="" className="-my-1 -me-2 flex shrink-0 items-center text-muted-foreground">
              {audioAction}
              {onBack && (
                <Button variant="ghost" size="icon" aria-label="返回上一级" onClick={onBack}>
                  <ArrowLeftIcon />
                </Button>
              )}
              {renderMenu((items) => (
                <DropdownMenu>
                  <DropdownMenuTrigger render={<Button variant="ghost" size="icon" />} aria-label="更多操作">
                    <MoreIcon />
                  </DropdownMenuTrigger>
                  <DropdownMenuContent align="end">
                    <NoteMenuItem />
                    {items}
                  </DropdownMenuContent>
                </DropdownMenu>
              ))}
              <CloseButton size="icon" label="关闭详情" onClick={onClose} />
            </div>
          }
          after={
            meaning && <TruncatedText text={meaning} lang="zh-CN" triggerAs="text" className="text-body" />
          }
        />
        <NotePanelBody ref={bodyRef} aria-label="详情内容" contentClassName="data-has-corner:pb-0">
          {children}
          {dockedEntry}
        </NotePanelBody>
        {limitHintVisible && (
          <InlineFeedback
            role="status"
            message="连续跳转已到上限，关掉这个浮窗再重新点开。"
            className="shrink-0 border-t px-inset-panel py-2"
          />
        )}
      </NoteHost>
      {nestedPopoverSlot}
    </PopoverContent>
  )
}

/** What opens above the head belongs to it only for React. */
function isDragPress({ button, target, currentTarget }: PointerEvent<HTMLElement>): boolean {
  // Only the primary button drags. React events bubble through portals, so a press in the dropdown
  // menu reaches the head as well; `contains` looks at the real DOM and rules it out.
  if (button !== 0 || !(target instanceof Element) || !currentTarget.contains(target)) return false
  // Looks at the target and its ancestors. A press on the icon inside the close button finds the
  // exempt row of actions and gives false; a press on the title finds nothing and gives true.
  return target.closest('[data-drag-exempt], [data-slot=breadcrumb]') === null
}
