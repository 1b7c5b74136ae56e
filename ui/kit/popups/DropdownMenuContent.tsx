/*
 * Draws a menu's popup in a portal, placed by the Positioner and scrolled inside by PopupScroll.
 * WarmOpenGroup tells the popup whether to skip its opening animation. Size and submenu aim pass
 * down through contexts, which also reach submenus drawn in portals of their own.
 */
import { Menu } from '@base-ui/react/menu'
import { type ComponentProps, type PointerEvent, type Ref, useContext } from 'react'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { type MenuSize, MenuSizeContext } from './menu-context'
import { overlayPopoverSurfaceClass } from './overlay-surfaces'
import { PopupScroll } from './PopupScroll'
import { popupMotionClass, popupMotionStyle } from './popup-motion'
import { SubmenuAimContext, useSubmenuAim } from './submenu-aim'

/**
 * These props go to the Positioner and are kept out of the rest, which goes to the popup.
 */
type Placement = Pick<
  ComponentProps<typeof Menu.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'collisionPadding' | 'anchor'
>

export interface DropdownMenuContentProps extends PartProps<typeof Menu.Popup>, Placement {
  readonly size?: MenuSize
  /** Menus of one group open without animation while another of them is open, or just was. */
  readonly warmGroup?: string
  /**
   * Receives the outer, positioned element rather than the popup within it.
   */
  readonly positionerRef?: Ref<HTMLDivElement>
}

export function DropdownMenuContent({
  side = 'bottom',
  sideOffset = 4,
  align = 'start',
  alignOffset = 0,
  collisionPadding,
  anchor,
  size,
  warmGroup = 'overlay',
  positionerRef,
  onPointerMove,
  className,
  style,
  children,
  ...rest
}: DropdownMenuContentProps) {
  const sizeAround = useContext(MenuSizeContext)
  // A submenu without a size of its own takes that of the menu around it.
  const ownSize = size ?? sizeAround
  const aim = useSubmenuAim()
  // Takes the caller's handler out of the rest and calls it for every move, while the aim follows
  // only moves over this popup's own elements.
  const followPointer: DropdownMenuContentProps['onPointerMove'] = (event) => {
    if (isOver(event)) aim.trackPointer(event)
    onPointerMove?.(event)
  }
  return (
    <Menu.Portal>
      <WarmOpenGroup group={warmGroup}>
        {(warm) => (
          <Menu.Positioner
            ref={positionerRef}
            className="isolate z-50 outline-none"
            {...{ side, sideOffset, align, alignOffset, collisionPadding, anchor }}
          >
            <Menu.Popup
              data-slot="dropdown-menu-content"
              {...rest}
              data-size={ownSize}
              data-warm={warm}
              onPointerMove={followPointer}
              style={popupMotionStyle(style)}
              className={mergeClassNames(
                overlayPopoverSurfaceClass,
                'flex max-h-(--available-height) min-w-32 flex-col overflow-hidden rounded-lg outline-none',
                popupMotionClass,
                className,
              )}
            >
              <PopupScroll>
                <MenuSizeContext value={ownSize}>
                  <SubmenuAimContext value={aim}>{children}</SubmenuAimContext>
                </MenuSizeContext>
              </PopupScroll>
            </Menu.Popup>
          </Menu.Positioner>
        )}
      </WarmOpenGroup>
    </Menu.Portal>
  )
}

/** Moves over a submenu come here too, since it belongs to this menu in all but its place. */
function isOver({ currentTarget, target }: PointerEvent): boolean {
  // React passes events up its component tree, even out of a portal, but contains() asks the DOM
  // tree. A move over a submenu's portal therefore arrives here and gives false.
  return target instanceof Node && currentTarget.contains(target)
}
