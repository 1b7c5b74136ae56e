// NOT BUILT
export function RecapAssaultPage() {
  return null
}
