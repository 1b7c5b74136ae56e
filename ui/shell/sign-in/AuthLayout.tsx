/*
 * Sets a scrolling form column beside a brand panel that appears from the md breakpoint up; below
 * it the form has the whole width. The title, an optional description and the screen's own
 * children are stacked in one element of limited width. That element and the scroll viewport
 * around it are handed to keepFieldsInPlace once they are mounted.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SurfaceFade } from '@/ui/kit/surfaces/SurfaceFade'
import { keepFieldsInPlace } from './keep-fields-in-place'
import { LightRaysBackground } from './LightRaysBackground'

interface AuthLayoutProps {
  readonly title: string
  readonly description?: string
  readonly children: ReactNode
}

/** The frame of every sign-in screen: its form beside the panel that says what 岚帆 is. */
export function AuthLayout({ title, description, children }: AuthLayoutProps) {
  const viewport = useRef<HTMLDivElement>(null)
  const form = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    // What keepFieldsInPlace returns becomes the cleanup of the effect, so the return matters. The
    // empty dependency list means one call per mount: a new title or other children don't start it
    // again.
    if (viewport.current && form.current) return keepFieldsInPlace(viewport.current, form.current)
  }, [])

  return (
    <div className="flex h-dvh overflow-hidden">
      <main className="min-w-0 flex-1">
        <ScrollView ref={viewport} height="full" gutter="overlay" contentClassName="flex justify-center">
          {/* What scrolls under the title bar can still be pressed. */}
          <div
            ref={form}
            className="flex w-full max-w-[360px] flex-col gap-8 py-(--wco-height) *:[app-region:no-drag]"
          >
            <header className="flex flex-col gap-2">
              <PageTitle>{title}</PageTitle>
              {description && <p className="text-muted-foreground">{description}</p>}
            </header>
            {children}
          </div>
        </ScrollView>
      </main>
      <BrandPanel />
    </div>
  )
}

/** Always dark, whatever the rest of the page is. */
function BrandPanel() {
  // The words come last and are positioned, so they paint above the rays and the fade, which are
  // taken out of the flow. The rays let the pointer through.
  return (
    <aside
      data-dark-title-bar=""
      className="dark relative hidden flex-1 items-end overflow-hidden bg-background md:flex"
    >
      <LightRaysBackground className="pointer-events-none absolute inset-0" />
      <SurfaceFade edge="up" className="absolute inset-x-0 bottom-0 h-1/2" />
      <div className="relative flex flex-col gap-2 p-12 max-xl:px-6">
        <p className="text-caption text-muted-foreground">岚帆</p>
        <p className="text-l0">理解了再记住</p>
        <p className="text-muted-foreground">每一个词都有迹可循</p>
      </div>
    </aside>
  )
}
