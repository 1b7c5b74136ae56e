import { type ExternalToast, toast } from 'sonner'

type ToastId = string | number
type ToastTitle = Parameters<typeof toast.error>[0]
export type ErrorToastOptions = Omit<ExternalToast, 'duration'>

export function isToastOnScreen(id: ToastId): boolean {
  return toast.getToasts().some((shown) => String(shown.id) === String(id))
}

/** An error that stays until the learner closes it. */
export function showErrorToast(title: ToastTitle, options?: ErrorToastOptions): ToastId {
  return toast.error(title, { ...options, duration: Number.POSITIVE_INFINITY })
}

/** The same, once: while it is on screen, nothing new appears. */
export function showPersistentErrorToast(
  id: ToastId,
  title: ToastTitle,
  options?: ErrorToastOptions,
): ToastId {
  return isToastOnScreen(id) ? id : showErrorToast(title, { ...options, id })
}
