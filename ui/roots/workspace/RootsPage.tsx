/** NOT BUILT */
export function RootsPage() {
  return <div>词根澜越</div>
}
