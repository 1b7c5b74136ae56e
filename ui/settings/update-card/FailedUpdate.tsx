/*
 * Shows a failed update: the text for its kind, the message if there is one, whether retries go on
 * in the background, and the buttons. checkAgain is handed to the LoadingButton as its action,
 * while copying the reason is done here and its outcome told by a toast.
 */
import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { RETRIED_UPDATE_ERRORS, type UpdateError } from '@/shared/contracts/bridge/updates'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { writeClipboardText } from '@/ui/kit/feedback/clipboard'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { CardLines, Explanation } from './CardLines'
import { UPDATE_ERROR_TEXT } from './update-card-texts'

interface FailedUpdateProps {
  readonly version: string
  readonly error: UpdateError | undefined
  readonly checkAgain: () => Promise<void>
  readonly help: ReactNode
}

export function FailedUpdate({ version, error, checkAgain, help }: FailedUpdateProps) {
  // Without an error the text for 'unknown' is shown; the copy button goes by error itself and is
  // then left out.
  const { kind, message } = error ?? { kind: 'unknown', message: '' }
  const isRetried = RETRIED_UPDATE_ERRORS.includes(kind)

  async function copyReason() {
    // For the kind 'unknown', the message 'timeout' and the version 1.2.0 this copies
    // 更新失败（unknown）｜timeout｜当前版本 v1.2.0. The result decides the toast, so success is told only
    // once the write has ended.
    const isTaken = await writeClipboardText(`更新失败（${kind}）｜${message}｜当前版本 v${version}`)
    if (isTaken) toast.success('已复制')
    else showErrorToast('复制失败，请截图')
  }

  return (
    <CardLines headline="更新失败">
      <p className="text-body text-pretty">{UPDATE_ERROR_TEXT[kind]}</p>
      {message && <Explanation>{message}</Explanation>}
      <Explanation>
        {isRetried ? '会在后台自动重试，也可以现在就重试检查。' : '已经停止后台自动重试，可以重试检查一次。'}
      </Explanation>
      <div className="flex flex-wrap gap-2">
        <LoadingButton type="button" variant="outline" onAction={checkAgain}>
          重试检查
        </LoadingButton>
        {error && (
          <Button type="button" variant="outline" onClick={copyReason}>
            复制原因
          </Button>
        )}
      </div>
      {help}
    </CardLines>
  )
}
