// NOT BUILT
export function SweepRecapPage() {
  return null
}
