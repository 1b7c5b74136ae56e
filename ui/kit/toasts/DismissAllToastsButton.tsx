import { useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { toast, useSonner } from 'sonner'
import { Button } from '@/ui/kit/buttons/Button'

const FROM_COUNT = 2

/** Beside the stack; in a narrow window above it, where the toasts behind the first one peek out. */
const placeClass =
  'absolute end-full bottom-0 me-2 list-none max-sm:end-0 max-sm:bottom-[calc(var(--front-toast-height)+var(--gap)*2+0.5rem)] max-sm:me-0'

/** Lies inside the list of toasts, so that it comes and goes with it. */
export function DismissAllToastsButton({ visibleToasts }: { readonly visibleToasts: number }) {
  const { toasts } = useSonner()
  const [list, setList] = useState<Element | null>(null)
  const heldCount = toasts.length

  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is another one after the last toast has gone.
  useLayoutEffect(() => {
    setList(document.querySelector('[data-sonner-toaster]'))
  }, [heldCount, visibleToasts])

  if (!list || Math.min(heldCount, visibleToasts) < FROM_COUNT) return null
  return createPortal(
    <li className={placeClass}>
      <Button
        type="button"
        variant="outline"
        size="sm"
        onClick={() => {
          for (const { id } of toasts) toast.dismiss(id)
        }}
      >
        全部关闭
      </Button>
    </li>,
    list,
  )
}
