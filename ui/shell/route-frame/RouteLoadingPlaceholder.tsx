/** Keeps the room of a page that is still on its way. */
export function RouteLoadingPlaceholder() {
  return (
    <div role="status" aria-label="页面加载中" className="h-full">
      <div aria-hidden="true" className="h-full" />
    </div>
  )
}
