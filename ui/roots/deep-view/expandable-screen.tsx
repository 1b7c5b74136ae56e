/*
 * A dialog and its trigger share one context that carries the state of opening, the look of the
 * surface and a way to return the focus. The phase goes from collapsed to expanded, then through
 * closing back to collapsed, so that the trigger stays hidden until the fade is over. A press on
 * the trigger stores a function that gives the focus back to the word around it, and the content
 * calls that function when the dialog closes. Trigger and content must both be rendered inside
 * ExpandableScreen.
 */
import type { Dialog as DialogPrimitive } from '@base-ui/react/dialog'
import {
  type CSSProperties,
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import {
  Dialog,
  DialogClose,
  DialogContentCustomClose,
  type DialogContentProps,
  DialogTrigger,
} from '@/ui/kit/dialogs/dialog'
import { motionDurationMs, motionDurationSeconds } from '@/ui/kit/motion/durations'
import type { LiveShortcutTooltipProps } from '@/ui/kit/shortcuts/LiveShortcutTooltip'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { ScrollViewCorner } from '@/ui/kit/surfaces/ScrollViewCorner'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { getHomeReturnFocus } from '@/ui/word/keys/word-capabilities'

interface ExpandableScreenState {
  readonly isExpanded: boolean
  /** Closed, and still fading out. */
  readonly isClosing: boolean
  /**
   * A CSS length, used as the border radius of the dialog.
   */
  readonly contentRadius: string
  /**
   * In seconds. The content turns it into a CSS duration.
   */
  readonly animationDuration: number
  /**
   * Read by the trigger, which then wraps itself in a ScrollViewCorner.
   */
  readonly dockedAtBottom: boolean
  /** Hands the focus back to the word that the trigger belongs to, and says whether it could. */
  readonly returnFocus: RefObject<() => boolean>
}

/**
 * The null default lets the hook tell a missing provider from a real state.
 */
const ExpandableScreenContext = createContext<ExpandableScreenState | null>(null)

export function useExpandableScreen(): ExpandableScreenState {
  const screen = useContext(ExpandableScreenContext)
  if (!screen) throw new Error('useExpandableScreen must be used within an ExpandableScreen')
  return screen
}

interface ExpandableScreenProps {
  readonly children: ReactNode
  readonly defaultExpanded?: boolean
  readonly onExpandChange?: (expanded: boolean) => void
  readonly contentRadius?: string
  /** In seconds. */
  readonly animationDuration?: number
  /** Without it, the page behind can still be scrolled. */
  readonly lockScroll?: boolean
  /** The trigger floats at the lower edge of the scroll view around it. */
  readonly dockedAtBottom?: boolean
}

/** A button that opens into a dialog over nearly the whole window. */
export function ExpandableScreen({
  children,
  defaultExpanded = false,
  onExpandChange,
  contentRadius = '0.75rem',
  animationDuration = motionDurationSeconds('base'),
  lockScroll = true,
  dockedAtBottom = false,
}: ExpandableScreenProps) {
  // Three phases instead of a boolean, because closed but still fading is a state of its own. The
  // default counts only on the first render; later changes of defaultExpanded have no effect.
  const [phase, setPhase] = useState(defaultExpanded ? 'expanded' : 'collapsed')
  const isExpanded = phase === 'expanded'
  const isClosing = phase === 'closing'
  const actions = useRef<DialogPrimitive.Root.Actions>(null)
  // Answers false until the trigger is pressed. A dialog that starts expanded therefore falls back
  // to the usual focus handling when it closes.
  const returnFocus = useRef(() => false)

  // The end of a fade is not reported in a window that isn't drawn.
  useEffect(() => {
    // Runs only while closing. The cleanup cancels the timer as soon as the phase changes, so a
    // dialog that is opened again in the meantime isn't unmounted by the earlier close.
    if (!isClosing) return
    const latest = motionDurationMs('emphasis') + motionDurationMs('fast')
    const timer = setTimeout(() => actions.current?.unmount(), latest)
    return () => clearTimeout(timer)
  }, [isClosing])

  // Memoized so that the trigger and the content don't render again when only the parent did. The
  // ref is missing from the dependencies because its identity never changes.
  const screen = useMemo(
    () => ({ isExpanded, isClosing, contentRadius, animationDuration, dockedAtBottom, returnFocus }),
    [isExpanded, isClosing, contentRadius, animationDuration, dockedAtBottom],
  )
  return (
    <ExpandableScreenContext value={screen}>
      <Dialog
        open={isExpanded}
        modal={lockScroll || 'trap-focus'}
        actionsRef={actions}
        onOpenChange={(open) => {
          // Closing goes to the middle phase first. Only onOpenChangeComplete moves on to
          // collapsed, and it ignores the end of an opening, where `open` is true.
          setPhase(open ? 'expanded' : 'closing')
          // Called as soon as the change begins, so on closing the dialog is still visible.
          onExpandChange?.(open)
        }}
        onOpenChangeComplete={(open) => open || setPhase('collapsed')}
      >
        {children}
      </Dialog>
    </ExpandableScreenContext>
  )
}

interface ExpandableScreenTriggerProps extends PartProps<typeof DialogPrimitive.Trigger> {
  readonly tooltip?: Pick<LiveShortcutTooltipProps, 'label' | 'action'>
}

export function ExpandableScreenTrigger({
  tooltip,
  render,
  className,
  ...rest
}: ExpandableScreenTriggerProps) {
  const { isExpanded, isClosing, dockedAtBottom, returnFocus } = useExpandableScreen()
  // The click handler runs before the focus moves into the dialog and looks up the word from the
  // parent element. The default button classes apply only without a `render`, since a given
  // element brings its own look.
  const trigger = (
    <DialogTrigger
      {...rest}
      render={render}
      onClick={({ currentTarget }) => {
        // The trigger may be a place of its own for word keys: the word is around it.
        returnFocus.current = getHomeReturnFocus(currentTarget.parentElement)
      }}
      className={mergeClassNames(
        !render &&
          'rounded-md text-start outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring)',
        // The dialog stands in its place. It can still take the focus back.
        (isExpanded || isClosing) && 'pointer-events-none opacity-0',
        className,
      )}
    />
  )
  const hinted = tooltip ? <ShortcutTooltip {...tooltip}>{trigger}</ShortcutTooltip> : trigger
  // The corner goes outermost, so the tooltip is still attached to the button itself.
  return dockedAtBottom ? <ScrollViewCorner>{hinted}</ScrollViewCorner> : hinted
}

interface ExpandableScreenContentProps
  extends Pick<DialogContentProps, 'children' | 'className' | 'size' | 'aria-label' | 'aria-labelledby'> {
  readonly closeButtonClassName?: string
}

/** Fades and rises into its place, and back. */
const plateMotion = [
  'transition-[opacity,translate] duration-(--expand-duration) ease-(--motion-ease-out)',
  'starting:translate-y-2 starting:opacity-0',
  'data-ending-style:translate-y-2 data-ending-style:opacity-0 data-ending-style:ease-(--motion-ease-exit)',
  'motion-reduce:duration-0',
].join(' ')

/**
 * The surface of the dialog, with its own close button. Its finalFocus negates what the stored
 * function says: true means that the word has taken the focus, so the dialog must leave it there;
 * false lets the dialog place the focus as usual. An `aria-labelledby` replaces the label,
 * including the default one.
 */
export function ExpandableScreenContent({
  children,
  className,
  closeButtonClassName,
  size = 'near-fullscreen',
  'aria-labelledby': labelledBy,
  'aria-label': label = '展开内容',
}: ExpandableScreenContentProps) {
  const { contentRadius, animationDuration, returnFocus } = useExpandableScreen()
  // The custom property feeds the duration class in plateMotion. A duration of 0.2 becomes `0.2s`.
  // The type has to name it because CSSProperties doesn't know custom properties.
  const style: CSSProperties & Record<'--expand-duration', string> = {
    borderRadius: contentRadius,
    '--expand-duration': `${animationDuration}s`,
  }
  return (
    <DialogContentCustomClose
      size={size}
      aria-labelledby={labelledBy}
      aria-label={labelledBy ? undefined : label}
      disableSurfaceMotion
      overlayClassName="data-ending-style:duration-(--motion-duration-base)"
      finalFocus={() => !returnFocus.current()}
      style={style}
      className={mergeClassNames(
        'bg-card text-card-foreground [--sf-surface:var(--card)]',
        plateMotion,
        className,
      )}
    >
      <DialogClose
        size="icon-sm"
        className={mergeClassNames('absolute end-2 top-2 z-2', closeButtonClassName)}
      />
      {children}
    </DialogContentCustomClose>
  )
}
