/** NOT BUILT */
export function DataCenterPage() {
  return <h1 className="sr-only">数据中心</h1>
}
