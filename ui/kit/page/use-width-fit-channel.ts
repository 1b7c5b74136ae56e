import type { WidthFit } from './width-fit'

export function useWidthFitChannel(_comfortWidthPx: number, _maxWidth?: string): WidthFit {
  throw new Error('NOT BUILT')
}
