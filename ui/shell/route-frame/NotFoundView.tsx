import { buttonVariantClasses } from '@/ui/kit/buttons/button-variants'
import { PageTitle } from '@/ui/kit/page/PageTitle'

export function NotFoundView() {
  return (
    <main className="flex min-h-dvh flex-col items-center justify-center gap-section text-center">
      <p className="text-[clamp(5rem,18vw,12rem)] leading-none font-bold tracking-tighter select-none">404</p>
      <div className="flex flex-col gap-2">
        <PageTitle>页面不存在</PageTitle>
        <p className="text-muted-foreground">它可能已经下架或被删除。返回首页继续。</p>
      </div>
      <a href="/" className={buttonVariantClasses({ variant: 'outline' })}>
        返回首页
      </a>
    </main>
  )
}
