/** NOT BUILT */
export function BookPlanPage() {
  return <h1 className="sr-only">词书计划</h1>
}
