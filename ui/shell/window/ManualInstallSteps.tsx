/*
 * Shows the steps for installing by hand and a download link, chosen by the desktop platform.
 * Where either the steps or the address is missing, a pointer to the official channel takes the
 * place of both.
 */
import type { ReactNode, Ref } from 'react'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'
import { buttonVariantClasses } from '@/ui/kit/buttons/button-variants'

const hint = (text: string) => <span className="text-muted-foreground">{text}</span>

/**
 * Looked up by platform name. The first part of each pair is the React key, so it must be unique
 * within its list.
 */
const stepsByPlatform: Readonly<Record<string, readonly (readonly [key: string, step: ReactNode])[]>> = {
  win32: [
    [
      'download',
      <>
        点「下载安装包」，下载完成后双击打开。
        {hint('浏览器提示「无法安全下载」时，在下载列表里找到这个文件，点右侧的「保留」。')}
      </>,
    ],
    [
      'allow',
      <>
        {hint('双击安装包后出现蓝色的「Windows 已保护你的电脑」，点左下角「更多信息」，再点「仍要运行」。')}
        安全软件弹出提示时选择允许，然后按提示完成安装。
      </>,
    ],
    ['open', '安装完成后，从开始菜单或桌面图标打开岚帆。'],
  ],
  darwin: [
    ['download', '点「下载安装包」，下载完成后打开。'],
    ['quit', '先退出岚帆：在屏幕顶部菜单选「岚帆」→「退出」。'],
    ['drag', '把安装窗口里的「岚帆」拖进「应用程序」文件夹，提示已存在时选择替换。'],
    ['open', '从「应用程序」文件夹打开岚帆。'],
  ],
}

interface ManualInstallStepsProps {
  readonly downloadUrl: string | null
  readonly linkRef: Ref<HTMLAnchorElement>
}

/** How to install the new version by hand on this system. */
export function ManualInstallSteps({ downloadUrl, linkRef }: ManualInstallStepsProps) {
  const steps = stepsByPlatform[getDesktopPlatform() ?? '']
  // The steps begin with pressing the link, so neither is shown without the other. In this case
  // linkRef stays null, and the overlay takes the focus itself.
  if (!downloadUrl || !steps) return <p>请前往官方渠道下载最新安装包。</p>
  return (
    <>
      <ol className="flex list-decimal flex-col gap-2 ps-5 marker:tabular-nums">
        {steps.map(([key, step]) => (
          <li key={key}>{step}</li>
        ))}
      </ol>
      <a
        ref={linkRef}
        href={downloadUrl}
        target="_blank"
        rel="noreferrer"
        className={buttonVariantClasses({ size: 'lg', className: 'w-full' })}
      >
        下载安装包
      </a>
    </>
  )
}
