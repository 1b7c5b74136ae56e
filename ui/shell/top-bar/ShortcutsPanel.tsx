/*
 * Opens a dialog that lists the shortcuts live at that moment, from a button or from the key bound
 * to 'global.shortcuts'. Both ways go through open, which takes the groups first and keeps them in
 * state, so the list stays the same while the dialog is up. ShortcutList holds the filter text and
 * the column decision for that one opening.
 */
import { useMemo, useRef, useState } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { type LiveShortcutGroup, liveShortcutGroups } from '@/ui/core/keys/live-shortcuts'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { Button } from '@/ui/kit/buttons/Button'
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { FilledSearchField } from '@/ui/kit/fields/FilledSearchField'
import { KeyboardIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { filterShortcutGroups } from './filter-shortcuts'
import { type ColumnDecision, ShortcutColumns } from './ShortcutColumns'

/** Fewer groups than these look lost in two columns. */
const GROUPS_FOR_COLUMNS = 3

/** The button in the top bar, and the list of what the keys do on the page in front. */
export function ShortcutsPanel() {
  const [isOpen, setIsOpen] = useState(false)
  const [opening, setOpening] = useState<{
    readonly nth: number
    readonly groups: readonly LiveShortcutGroup[]
  }>({
    nth: 0,
    groups: [],
  })

  // Made once, so the bindings array stays the same from render to render. That works without
  // dependencies because open uses only state setters, which React keeps stable.
  const { open, bindings } = useMemo(() => {
    function open() {
      // Behind an open dialog the page's own keys rest, so they are asked for before.
      const groups = liveShortcutGroups()
      // The number is the key of ShortcutList. The first opening gets 1 and the next 2, so each
      // mounts a fresh list with an empty filter and a new column decision.
      setOpening(({ nth }) => ({ nth: nth + 1, groups }))
      setIsOpen(true)
    }
    return { open, bindings: [bindingFromCatalog('global.shortcuts', open)] }
  }, [])
  useKeyBindings({ enabled: true, layer: 'global', bindings })

  return (
    <>
      <ShortcutTooltip label="快捷键" action="global.shortcuts">
        <Button variant="ghost-muted" size="icon" aria-label="快捷键" onClick={open}>
          <KeyboardIcon />
        </Button>
      </ShortcutTooltip>
      <Dialog open={isOpen} onOpenChange={setIsOpen}>
        <ShortcutList key={opening.nth} groups={opening.groups} />
      </Dialog>
    </>
  )
}

function ShortcutList({ groups }: { readonly groups: readonly LiveShortcutGroup[] }) {
  const [query, setQuery] = useState('')
  const filterRef = useRef<HTMLInputElement>(null)
  // Three groups are measured, two go straight to one column. The initial value is read at mount
  // only, which is enough because new groups arrive together with a new key.
  const [decision, setDecision] = useState<ColumnDecision>(
    groups.length >= GROUPS_FOR_COLUMNS ? 'measuring' : 'one',
  )
  // 'measuring' already takes the wide size, so the rows are compared with the room that two
  // columns would have. If they don't fit, the dialog becomes narrow.
  return (
    <DialogContent size={decision === 'one' ? 'md' : '2xl'} scroll="content" initialFocus={filterRef}>
      <DialogHeader>
        <DialogTitle>快捷键</DialogTitle>
        <DialogDescription>当前页面可以使用的按键</DialogDescription>
      </DialogHeader>
      <FilledSearchField
        inputRef={filterRef}
        value={query}
        onValueChange={setQuery}
        ariaLabel="按动作名筛选快捷键"
        placeholder="筛选动作"
      />
      <DialogBody viewportClassName="max-h-96">
        <ShortcutColumns
          groups={groups}
          visibleGroups={filterShortcutGroups(groups, query)}
          decision={decision}
          onDecide={setDecision}
        />
      </DialogBody>
    </DialogContent>
  )
}
