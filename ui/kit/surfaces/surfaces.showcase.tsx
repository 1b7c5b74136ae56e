/*
 * Draws the surface parts side by side on one page with fixed sample content: titles, a grid of
 * figures, a scrolling list, skeletons, a fade and a collapsible. It keeps no state of its own;
 * only the scroll view and the collapsible react to use. Parts that are plain class names or
 * props, such as the row surface and the sticky header, are put on ordinary elements here, which
 * shows how a caller combines them.
 */
import { Collapsible, CollapsiblePanel, CollapsibleTrigger } from './collapsible'
import { listContainerSurfaceClass, listRowSurfaceClass } from './list-surfaces'
import { ScrollView } from './ScrollView'
import { ScrollViewCorner } from './ScrollViewCorner'
import { SectionTitle } from './SectionTitle'
import { Separator } from './Separator'
import { Skeleton } from './Skeleton'
import { SkeletonInline } from './SkeletonInline'
import { SkeletonText } from './SkeletonText'
import { SubsectionTitle } from './SubsectionTitle'
import { SurfaceFade } from './SurfaceFade'
import { scrollViewStickyHeaderProps } from './scroll-view-props'
import { statGridCellClass, statGridClass } from './stat-grid'

export const title = '表面、滚动与骨架'

/**
 * Each word is also the React key of its row, so they must differ. The order matters too: index 1,
 * "benevolent", is drawn as the active row and index 3, "diligent", as the selected one.
 */
const words = ['abandon', 'benevolent', 'candid', 'diligent', 'eloquent', 'frugal', 'genuine', 'humble']

/**
 * The state attributes of the rows use `|| undefined`, because React would write `false` out as
 * `data-active="false"`, and a selector that asks only for the attribute would match every row.
 * The figures are computed as `(index + 1) * 24`, giving 24, 48 and 72. `statGridClass` sets no
 * columns, so `grid-cols-3` is added to match the three cells. The fade is positioned absolutely
 * and needs the `relative` panel around it to lie along that panel's bottom edge.
 */
export default function SurfacesShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <SectionTitle>今天的安排</SectionTitle>
      <SubsectionTitle withRule>第 12 天</SubsectionTitle>
      <SubsectionTitle variant="reading">词根 bene</SubsectionTitle>
      <div className={`${statGridClass} grid-cols-3`}>
        {['新词', '复习', '用时'].map((label, index) => (
          <div key={label} className={statGridCellClass}>
            <div className="text-caption text-muted-foreground">{label}</div>
            <div className="text-l1 tabular-nums">{(index + 1) * 24}</div>
          </div>
        ))}
      </div>
      <div className="flex gap-4">
        <div className={`${listContainerSurfaceClass} min-w-0 flex-1`}>
          <ScrollView height="fixed" gutter="overlay" aria-label="单词">
            <div
              {...scrollViewStickyHeaderProps}
              className="sticky top-0 z-(--sf-sticky-layer) bg-card px-4 py-2 text-section"
            >
              高考核心
            </div>
            {words.map((word, index) => (
              <button
                key={word}
                type="button"
                data-active={index === 1 || undefined}
                data-selected={index === 3 || undefined}
                className={`${listRowSurfaceClass} flex w-full px-4 py-2 text-start`}
              >
                <span data-word-spelling="">{word}</span>
              </button>
            ))}
            <ScrollViewCorner>
              <span className="rounded-full bg-foreground px-3 py-1 text-background text-control">
                回到顶部
              </span>
            </ScrollViewCorner>
          </ScrollView>
        </div>
        <div className="workspace-panel relative min-w-0 flex-1 p-4">
          <SkeletonText lines={3} lastLineClassName="w-2/3" />
          <p className="mt-2">
            已学 <SkeletonInline sample="1,280 个单词" />
          </p>
          <div className="mt-3 flex items-center gap-3">
            <Skeleton className="size-10 rounded-full" />
            <Skeleton className="h-7 flex-1" />
          </div>
          <p className="mt-4 text-reading">
            The benevolent old man gave most of what he had to the village school, and nobody there has
            forgotten.
          </p>
          <SurfaceFade edge="up" className="absolute inset-x-0 bottom-0 h-12" />
        </div>
      </div>
      <Separator />
      <Collapsible>
        <CollapsibleTrigger className="text-control text-muted-foreground hover:text-foreground">
          展开更多
        </CollapsibleTrigger>
        <CollapsiblePanel>
          <p className="pt-2">第 13 天到第 24 天的安排会在这一天开始前排好。</p>
        </CollapsiblePanel>
      </Collapsible>
    </div>
  )
}
