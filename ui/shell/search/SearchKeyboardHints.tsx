import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'

/** What the keys do in the search; between columns they move only when there are two. */
export function SearchKeyboardHints({ hasColumns }: { readonly hasColumns: boolean }) {
  const actions = hasColumns
    ? (['search.select', 'search.column', 'search.open', 'search.close'] as const)
    : (['search.select', 'search.open', 'search.close'] as const)
  return (
    <section
      data-slot="search-keyboard-hints"
      aria-label="搜索快捷键"
      className="flex shrink-0 justify-end border-t px-control-inset-lg py-2"
    >
      <KbdLegend items={actions.map((action) => shortcutHint(action))} />
    </section>
  )
}
