/*
 * Offers to export a diagnostics file for support; one live paragraph holds first the invitation
 * and then the result, so a screen reader hears the change.
 */
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { useExportDiagnostics } from '@/ui/settings/checks/use-export-diagnostics'

/** For the learner whom the steps didn't help. */
export function UpdateDiagnosticsExport() {
  const { canExport, exportDiagnostics, pending, message, failed } = useExportDiagnostics({
    savedMessage: '诊断文件已保存，请把它发给客服。',
  })
  // Stays below the hook, because React needs the same hooks in each render.
  if (!canExport) return null
  return (
    <div className="flex flex-col gap-2">
      <p aria-live="polite" className={failed ? 'text-destructive' : 'text-muted-foreground'}>
        {message || '按上面的步骤还是装不上，可以导出诊断文件发给客服。'}
      </p>
      <LoadingButton
        type="button"
        variant="ghost"
        size="lg"
        className="w-full"
        pending={pending}
        onClick={exportDiagnostics}
      >
        导出诊断文件
      </LoadingButton>
    </div>
  )
}
