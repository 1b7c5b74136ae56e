import { SegmentedControl, type SegmentedControlProps } from '@/ui/kit/fields/SegmentedControl'

/** Options of a setting are equally wide unless told otherwise. */
export function SettingsSegmentedControl<Value extends string | number>(props: SegmentedControlProps<Value>) {
  return <SegmentedControl layout="equal" {...props} />
}
