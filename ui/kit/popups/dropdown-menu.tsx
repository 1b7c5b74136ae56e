/*
 * Builds dropdown menus from the primitives and gives them the kit's look, sizes and pointer
 * behaviour. Settings travel down through contexts: the root says whether items keep the menu
 * open, each content passes on its size and a submenu aim of its own, and groups tell labels that
 * they stand in one. A submenu's content is the ordinary content with other defaults, so it takes
 * over the outer size. Pointer moves over a menu feed its aim, which the submenu triggers in it
 * read to open at once or after the usual delay.
 */
import { Menu } from '@base-ui/react/menu'
import {
  type ComponentProps,
  type ComponentPropsWithRef,
  createContext,
  type PointerEvent,
  type Ref,
  useCallback,
  useContext,
} from 'react'
import { CheckIcon, ChevronRightIcon } from '@/ui/kit/icons/icons'
import { WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import {
  type MenuSize,
  MenuSizeContext,
  menuInsetClass,
  StayOpenContext,
  useMenuItemClass,
} from './menu-context'
import { overlayPopoverSurfaceClass } from './overlay-surfaces'
import { PopupScroll } from './PopupScroll'
import { popupMotionClass, popupMotionStyle } from './popup-motion'
import { SubmenuAimContext, useSubmenuAim } from './submenu-aim'

export interface DropdownMenuProps extends ComponentProps<typeof Menu.Root> {
  /** For menus in which several things are chosen one after another. */
  readonly stayOpenOnItemClick?: boolean
}

/**
 * The setting goes by context, which reaches through portals, so the items of submenus follow it
 * too. DropdownMenuItem reads it; checkbox and radio items don't.
 */
export function DropdownMenu({ stayOpenOnItemClick = false, ...rest }: DropdownMenuProps) {
  return (
    <StayOpenContext value={stayOpenOnItemClick}>
      <Menu.Root {...rest} />
    </StayOpenContext>
  )
}

export function DropdownMenuTrigger(props: ComponentProps<typeof Menu.Trigger>) {
  return <Menu.Trigger data-slot="dropdown-menu-trigger" {...props} />
}

/**
 * The content hands these to the positioner and the remaining props to the popup.
 */
type Placement = Pick<
  ComponentProps<typeof Menu.Positioner>,
  'side' | 'sideOffset' | 'align' | 'alignOffset' | 'collisionPadding' | 'anchor'
>

export interface DropdownMenuContentProps extends PartProps<typeof Menu.Popup>, Placement {
  /**
   * Left out, it is the size of the menu around, or 'default' for a menu that stands alone.
   */
  readonly size?: MenuSize
  /** Menus of one group open without animation while another of them is open, or just was. */
  readonly warmGroup?: string
  /**
   * Gets the positioner's element, which wraps the popup. Submenu contents register their panel
   * through it.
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
  // In an 'sm' menu a submenu without a size becomes 'sm' as well, while size="default" sets it
  // back. The result goes to data-size and to the context for the items and submenus inside.
  const ownSize = size ?? sizeAround
  // Only the children get this aim through context. A submenu's content therefore still reads the
  // outer menu's aim when it registers its panel, and the triggers inside it read its own.
  const aim = useSubmenuAim()
  // The caller's handler is taken out of the rest props and must be called here. It also gets the
  // moves that come from a submenu, which are kept from the aim.
  const followPointer: DropdownMenuContentProps['onPointerMove'] = (event) => {
    if (isOver(event)) aim.trackPointer(event)
    onPointerMove?.(event)
  }
  // The popup caps its height at the available room and clips, while PopupScroll inside does the
  // scrolling. data-size and data-warm follow the spread, so callers can't put them out of step
  // with the contexts and the open group.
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
                  <SubmenuAimContext value={aim}>
                    <IsInGroupContext value={false}>{children}</IsInGroupContext>
                  </SubmenuAimContext>
                </MenuSizeContext>
              </PopupScroll>
            </Menu.Popup>
          </Menu.Positioner>
        )}
      </WarmOpenGroup>
    </Menu.Portal>
  )
}

/** Moves over a submenu arrive here too: it belongs to this menu, though it lies elsewhere in the document. */
function isOver({ currentTarget, target }: PointerEvent): boolean {
  // React sends events up the component tree, across portals, but contains looks at the DOM tree.
  // For a target in a submenu's popup it gives false, for one of this menu's own items true. The
  // instanceof narrows the target to what contains accepts.
  return target instanceof Node && currentTarget.contains(target)
}

/**
 * True from a group down to the next menu content, which sets it back to false. Otherwise a label
 * in a submenu that stands inside a group would take the outer group for its own. The content
 * above may use it before this line, as components run only after the module has loaded.
 */
const IsInGroupContext = createContext(false)

export function DropdownMenuGroup(props: ComponentProps<typeof Menu.Group>) {
  return (
    <IsInGroupContext value={true}>
      <Menu.Group data-slot="dropdown-menu-group" {...props} />
    </IsInGroupContext>
  )
}

export interface DropdownMenuLabelProps extends PartProps<typeof Menu.GroupLabel> {
  readonly inset?: boolean
}

/** Names the group it stands in. The primitive can't do without one, so elsewhere it makes up its own. */
export function DropdownMenuLabel({ inset, className, ...rest }: DropdownMenuLabelProps) {
  const label = (
    <Menu.GroupLabel
      data-slot="dropdown-menu-label"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(
        'px-control-inset-sm py-1 font-medium text-control-sm text-muted-foreground',
        inset && menuInsetClass,
        className,
      )}
    />
  )
  // A label right under the content reads false and gets a wrapper; the same label inside a group
  // or radio group reads true and is returned as it is.
  return useContext(IsInGroupContext) ? label : <Menu.Group>{label}</Menu.Group>
}

export interface DropdownMenuItemProps extends PartProps<typeof Menu.Item> {
  readonly inset?: boolean
  readonly variant?: 'default' | 'destructive'
}

/**
 * The colour is repeated for the highlighted state because the shared item class switches to the
 * accent foreground there. Icons with a text colour class of their own keep it.
 */
const destructiveClass =
  "text-(--readable-destructive) data-highlighted:text-(--readable-destructive) [&_svg:not([class*='text-'])]:text-destructive"

export function DropdownMenuItem({
  inset,
  variant = 'default',
  closeOnClick,
  className,
  ...rest
}: DropdownMenuItemProps) {
  // A closeOnClick from the caller wins, even false. Without one it is the opposite of the root's
  // setting: stayOpenOnItemClick true gives closeOnClick false.
  const staysOpen = useContext(StayOpenContext)
  return (
    <Menu.Item
      data-slot="dropdown-menu-item"
      data-inset={inset}
      data-variant={variant}
      closeOnClick={closeOnClick ?? !staysOpen}
      {...rest}
      className={mergeClassNames(
        useMenuItemClass(inset),
        variant === 'destructive' && destructiveClass,
        className,
      )}
    />
  )
}

export interface DropdownMenuCheckboxItemProps extends PartProps<typeof Menu.CheckboxItem> {
  readonly inset?: boolean
}

/**
 * Whether a click closes the menu is left to the primitive, or to a closeOnClick among the rest
 * props.
 */
export function DropdownMenuCheckboxItem({
  inset,
  className,
  children,
  ...rest
}: DropdownMenuCheckboxItemProps) {
  return (
    <Menu.CheckboxItem
      data-slot="dropdown-menu-checkbox-item"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      <MenuCheckMark slot="dropdown-menu-checkbox-item-indicator" indicator={Menu.CheckboxItemIndicator} />
      {children}
    </Menu.CheckboxItem>
  )
}

/**
 * Counts as a group for labels too, so a label inside gets no wrapper. The chosen value and its
 * change handler pass through to the primitive.
 */
export function DropdownMenuRadioGroup(props: ComponentProps<typeof Menu.RadioGroup>) {
  return (
    <IsInGroupContext value={true}>
      <Menu.RadioGroup data-slot="dropdown-menu-radio-group" {...props} />
    </IsInGroupContext>
  )
}

export interface DropdownMenuRadioItemProps extends PartProps<typeof Menu.RadioItem> {
  readonly inset?: boolean
}

export function DropdownMenuRadioItem({ inset, className, children, ...rest }: DropdownMenuRadioItemProps) {
  return (
    <Menu.RadioItem
      data-slot="dropdown-menu-radio-item"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      <MenuCheckMark slot="dropdown-menu-radio-item-indicator" indicator={Menu.RadioItemIndicator} />
      {children}
    </Menu.RadioItem>
  )
}

interface MenuCheckMarkProps {
  readonly slot: string
  /**
   * Handed over as a component, so that one mark serves both kinds of item. It has to match the
   * item around it, whose checked state it reads.
   */
  readonly indicator: typeof Menu.CheckboxItemIndicator | typeof Menu.RadioItemIndicator
}

/** Keeps its place when the item isn't chosen, so that the texts of all items line up. */
function MenuCheckMark({ slot, indicator: Indicator }: MenuCheckMarkProps) {
  // The sized span is rendered in either state; only the indicator within it comes and goes.
  return (
    <span data-slot={slot} className="flex size-icon-md shrink-0 items-center justify-center">
      <Indicator>
        <CheckIcon />
      </Indicator>
    </span>
  )
}

/** The current value of an item, at its end. */
export function DropdownMenuValue({ className, ...rest }: ComponentPropsWithRef<'span'>) {
  // The auto margin takes up the free room in the item's row. The chevron of a submenu trigger
  // drops its own auto margin after a value, or the two would share that room.
  return (
    <span
      data-slot="dropdown-menu-value"
      {...rest}
      className={mergeClassNames(
        'ms-auto ps-4 text-control-sm text-muted-foreground in-data-highlighted:text-accent-foreground',
        className,
      )}
    />
  )
}

export function DropdownMenuSeparator({ className, ...rest }: PartProps<typeof Menu.Separator>) {
  // The negative side margins undo the p-1 padding of PopupScroll, so the line spans the whole
  // width of the menu.
  return (
    <Menu.Separator
      data-slot="dropdown-menu-separator"
      {...rest}
      className={mergeClassNames('-mx-1 my-1 h-px bg-border', className)}
    />
  )
}

export function DropdownMenuSub(props: ComponentProps<typeof Menu.SubmenuRoot>) {
  return <Menu.SubmenuRoot {...props} />
}

export interface DropdownMenuSubTriggerProps extends PartProps<typeof Menu.SubmenuTrigger> {
  readonly inset?: boolean
}

/**
 * While a submenu is open, its neighbours open at once under the pointer, unless the pointer only crosses them on
 * its way to that submenu.
 */
export function DropdownMenuSubTrigger({
  inset,
  delay,
  onPointerEnter,
  className,
  children,
  ...rest
}: DropdownMenuSubTriggerProps) {
  const aim = useContext(SubmenuAimContext)
  // With warm true and aiming false the delay below is 0. While the pointer is aiming at the open
  // submenu it stays undefined, so crossing this trigger doesn't open it at once.
  const switchesAtOnce = aim?.warm && !aim.aiming
  const settleAim: DropdownMenuSubTriggerProps['onPointerEnter'] = (event) => {
    aim?.settleAim(event)
    onPointerEnter?.(event)
  }
  return (
    <Menu.SubmenuTrigger
      data-slot="dropdown-menu-sub-trigger"
      data-inset={inset}
      {...rest}
      delay={delay ?? (switchesAtOnce ? 0 : undefined)}
      onPointerEnter={settleAim}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      {children}
      <ChevronRightIcon className="ms-auto size-icon-md [[data-slot=dropdown-menu-value]~&]:ms-0" />
    </Menu.SubmenuTrigger>
  )
}

export function DropdownMenuSubContent({ className, ...rest }: DropdownMenuContentProps) {
  const registerPanel = useContext(SubmenuAimContext)?.registerPanel
  // Kept stable, as React detaches and attaches a ref again when its function changes. The result
  // of registerPanel is returned so that React can use it as the ref's cleanup.
  const positionerRef = useCallback(
    (panel: HTMLDivElement | null) => (panel ? registerPanel?.(panel) : undefined),
    [registerPanel],
  )
  // The defaults stand before the spread, so callers may change them. An alignOffset of -4 moves
  // the panel up against the padding above its first item.
  return (
    <DropdownMenuContent
      data-slot="dropdown-menu-sub-content"
      side="right"
      sideOffset={0}
      alignOffset={-4}
      warmGroup="submenu"
      positionerRef={positionerRef}
      {...rest}
      className={mergeClassNames('w-auto min-w-24', className)}
    />
  )
}
