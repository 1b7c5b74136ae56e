// NOT BUILT
interface PhoneticLabelProps {
  readonly value: string
  readonly variant?: 'caption' | 'display'
  readonly density?: 'default' | 'compact'
  readonly className?: string
}

export function PhoneticLabel({ value, className }: PhoneticLabelProps) {
  return <span className={className}>{value}</span>
}
