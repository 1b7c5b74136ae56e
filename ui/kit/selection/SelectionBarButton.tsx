import type { ButtonProps } from '@/ui/kit/buttons/Button'

export interface SelectionBarButtonProps extends ButtonProps {
  readonly tone?: 'neutral' | 'destructive'
}

export function SelectionBarButton(_props: SelectionBarButtonProps) {
  return null // NOT BUILT
}
