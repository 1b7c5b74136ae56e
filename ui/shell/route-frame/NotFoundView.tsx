/*
 * Draws the page for an unknown address: a large 404 whose digits follow the pointer, a short
 * explanation and a link home. Each digit is a PointerFollowGlyph of its own, so they move
 * independently.
 */
import { Link } from '@tanstack/react-router'
import { buttonVariantClasses } from '@/ui/kit/buttons/button-variants'
import { HomeIcon } from '@/ui/kit/icons/icons'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { PointerFollowGlyph } from './PointerFollowGlyph'

/**
 * The place serves as the React key, because the glyph 4 occurs twice and could not tell the two
 * apart.
 */
const digits = [
  { place: 'hundreds', glyph: '4' },
  { place: 'tens', glyph: '0' },
  { place: 'units', glyph: '4' },
]

/** For an address that leads nowhere. */
export function NotFoundView() {
  // The glyphs are hidden from screen readers, so the number is also there once as visually hidden
  // text; without it the heading digits would go unread.
  return (
    <ScrollView
      gutter="overlay"
      className="h-dvh bg-background"
      viewportClassName="h-full"
      contentClassName="flex min-h-full flex-col items-center justify-center p-inset-page"
    >
      <main className="flex flex-col items-center gap-section text-center">
        {/* Set this tightly, the last digit sticks out of its box. */}
        <p className="flex pe-[0.05em] text-[clamp(5rem,18vw,12rem)] leading-none font-bold tracking-tighter select-none">
          <span className="sr-only">404</span>
          {digits.map(({ place, glyph }) => (
            <PointerFollowGlyph key={place} glyph={glyph} className="block not-nth-2:-ms-[0.04em]" />
          ))}
        </p>
        <div className="flex flex-col items-center gap-2">
          <PageTitle>页面不存在</PageTitle>
          <p className="max-w-96 text-body text-muted-foreground">它可能已经下架或被删除。返回首页继续。</p>
        </div>
        <Link to="/" className={buttonVariantClasses({ variant: 'outline' })}>
          <HomeIcon />
          返回首页
        </Link>
      </main>
    </ScrollView>
  )
}
