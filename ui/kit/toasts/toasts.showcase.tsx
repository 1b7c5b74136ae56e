import { useLayoutEffect, useRef, useState } from 'react'
import { toast } from 'sonner'
import { Button } from '@/ui/kit/buttons/Button'
import { Toggle } from '@/ui/kit/buttons/Toggle'
import { showErrorToast } from './error-toasts'
import { Toaster } from './Toaster'

export const title = '通知'

const kinds: readonly (readonly [label: string, show: () => unknown])[] = [
  ['普通', () => toast('已加入生词本', { action: { label: '撤销', onClick: () => {} } })],
  ['成功', () => toast.success('密码已更新', { description: '请使用新密码重新登录' })],
  ['提醒', () => toast.warning('已离线缓存', { description: '恢复网络后自动同步。' })],
  [
    '留下的错误',
    () =>
      showErrorToast('登录状态没能保存到这台设备', {
        description: '本机存储空间可能已满。清理出一些空间后重新打开岚帆，下次打开可能需要重新登录。',
      }),
  ],
]

export default function ToastsShowcase() {
  const ref = useRef<HTMLDivElement>(null)
  const [isHost, setIsHost] = useState(false)
  const [isDark, setIsDark] = useState(false)
  // One toaster serves both halves of the page.
  useLayoutEffect(() => setIsHost(ref.current === document.querySelector('[data-toast-demo]')), [])
  return (
    <div ref={ref} data-toast-demo="" className="flex flex-wrap gap-2">
      {kinds.map(([label, show]) => (
        <Button key={label} variant="outline" onClick={show}>
          {label}
        </Button>
      ))}
      {isHost && (
        <>
          <Toggle pressed={isDark} onPressedChange={setIsDark}>
            总是深色
          </Toggle>
          <Toaster theme={isDark ? 'dark' : 'system'} />
        </>
      )}
    </div>
  )
}
