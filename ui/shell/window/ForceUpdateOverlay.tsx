/*
 * Covers the window with a modal dialog that shows the way to a newer version. useForcedUpdate
 * holds the state, and the overlay picks its content from it: without a bridge a pointer to the
 * official channel, with a bridge and no reason the download view, and with a reason the steps for
 * installing by hand. When the thing to do changes, an effect moves the focus to it.
 */
import { type KeyboardEvent, type Ref, useId, useLayoutEffect, useRef } from 'react'
import { createPortal } from 'react-dom'
import { SupportContactBlock } from '@/ui/kit/blocked-states/SupportContactBlock'
import { hasSupportQr, useSupportContact } from '@/ui/kit/blocked-states/support-contact'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Progress } from '@/ui/kit/feedback/Progress'
import { ProgressLabel } from '@/ui/kit/feedback/ProgressLabel'
import { ProgressValue } from '@/ui/kit/feedback/ProgressValue'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { ManualInstallSteps } from './ManualInstallSteps'
import { isAdvancing, manualInstallWords } from './manual-install'
import { UpdateDiagnosticsExport } from './UpdateDiagnosticsExport'
import { useForcedUpdate } from './use-forced-update'
import { WindowControls } from './WindowControls'

type ForcedUpdate = ReturnType<typeof useForcedUpdate>

/** A dialog of the page that stood open must not hear of the key either. */
function keepEscape(event: KeyboardEvent) {
  // React events climb through a portal to the components around it, so their key handlers would
  // otherwise run as well. Other keys pass on.
  if (event.key === 'Escape') event.stopPropagation()
}

/**
 * Stands before the whole page while the server refuses this version. The browser's own modal dialog makes all else
 * unreachable, whatever lies open there or comes later.
 */
export function ForceUpdateOverlay() {
  const overlay = useRef<HTMLDialogElement>(null)
  const downloadButton = useRef<HTMLButtonElement>(null)
  const downloadLink = useRef<HTMLAnchorElement>(null)
  const titleId = useId()
  const update = useForcedUpdate()
  const { reason, hasBridge } = update
  // Falsy while there is no reason, so it also chooses between the download view and the manual
  // steps.
  const words = reason && manualInstallWords[reason]
  // Follows the conditions under which the download button is drawn. It draws nothing itself; it
  // tells the focus effect that the button has come or gone.
  const offersDownload = hasBridge && !reason && !isAdvancing(update.status)

  // showModal, unlike the open attribute, puts the dialog in the top layer and makes the rest of
  // the document inert. It has to stay above the focus effect: layout effects run in order,
  // nothing in a closed dialog can take focus, and showModal moves the focus itself. Closing in
  // the cleanup gives the page back.
  useLayoutEffect(() => {
    const dialog = overlay.current
    dialog?.showModal()
    return () => dialog?.close()
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: what there is to do has changed
  useLayoutEffect(() => {
    // Refs to elements that aren't drawn are null, so this takes the button, else the link, else
    // the dialog, which can be focused through its tabIndex of -1. When a download starts, the
    // button goes and the dialog takes over; if the download fails, the button returns and gets
    // the focus back.
    const next = downloadButton.current ?? downloadLink.current ?? overlay.current
    // Runs at mount and when one of the two booleans flips. Mere progress, or one reason following
    // another, leaves the focus where the learner put it.
    next?.focus()
  }, [offersDownload, reason !== null])

  // The window buttons are drawn inside the dialog, since any outside it would be inert and could
  // not be pressed.
  return createPortal(
    <dialog
      ref={overlay}
      role="alertdialog"
      aria-modal="true"
      // Keeps it readable when the page behind opens a dialog of its own, which hides all that is not live.
      aria-live="off"
      aria-labelledby={titleId}
      tabIndex={-1}
      closedby="none"
      data-slot="force-update-overlay"
      onKeyDown={keepEscape}
      className="fixed inset-0 size-full max-h-none max-w-none bg-background text-foreground outline-none"
    >
      <ScrollView
        height="full"
        gutter="overlay"
        contentClassName="flex min-h-full items-center justify-center"
      >
        <div className="flex w-full max-w-96 flex-col gap-section py-[calc(var(--wco-height)+var(--spacing-section))] *:[app-region:no-drag] *:data-[slot=support-contact]:justify-center">
          <div className="flex flex-col gap-2 text-center text-balance">
            <h1 id={titleId} className="text-l1">
              {words?.title ?? '需要更新后继续使用'}
            </h1>
            <p className="text-muted-foreground">{words?.description ?? '当前版本过旧，已停止支持。'}</p>
          </div>
          {!hasBridge && <p className="text-center">请前往官方渠道获取最新版本。</p>}
          {hasBridge && !words && <DownloadView update={update} buttonRef={downloadButton} />}
          {words && (
            <>
              <ManualInstallSteps downloadUrl={update.downloadUrl} linkRef={downloadLink} />
              {words.offersRetry && (
                <LoadingButton
                  type="button"
                  variant="secondary"
                  size="lg"
                  className="w-full"
                  pending={update.isChecking}
                  onClick={update.retryAutoUpdate}
                >
                  再试一次自动更新
                </LoadingButton>
              )}
              <UpdateDiagnosticsExport />
            </>
          )}
          {/* Enlarged, the picture would lie behind this. */}
          {hasBridge && <SupportContactBlock zoomable={false} />}
        </div>
      </ScrollView>
      <WindowControls />
    </dialog>,
    document.body,
  )
}

interface DownloadViewProps {
  /**
   * Handed down instead of calling the hook again, so that the overlay and this view read the same
   * state.
   */
  readonly update: ForcedUpdate
  readonly buttonRef: Ref<HTMLButtonElement>
}

/**
 * Shows how far the download is, the last error, and a button unless the update is already
 * advancing. One button serves for the first try and for a retry, with only its words changing. It
 * is disabled during a check but stays focusable, so keyboard users don't lose their place.
 * Progress that is not known yet counts as 0.
 */
function DownloadView({ update, buttonRef }: DownloadViewProps) {
  const { status, errorMessage, isChecking, startUpdate } = update
  // The hint to contact support appears only when there is a QR code to show for it.
  const { contact } = useSupportContact()
  return (
    <>
      {status?.status === 'downloading' && (
        <>
          <Progress value={status.progress ?? 0}>
            <ProgressLabel>正在下载 v{status.version}</ProgressLabel>
            <ProgressValue />
          </Progress>
          <p className="text-center text-muted-foreground">下载完成后自动重启安装。</p>
        </>
      )}
      {status?.status === 'downloaded' && (
        <p className="text-center">v{status.version} 已下载完成，马上自动重启安装。</p>
      )}
      {errorMessage && (
        <p role="alert" className="text-center text-balance text-destructive">
          {errorMessage}
        </p>
      )}
      {!isAdvancing(status) && (
        <Button
          ref={buttonRef}
          type="button"
          size="lg"
          className="w-full"
          disabled={isChecking}
          focusableWhenDisabled
          onClick={startUpdate}
        >
          {errorMessage ? '重试' : '下载更新'}
        </Button>
      )}
      {hasSupportQr(contact) && (
        <p className="text-center text-muted-foreground">下载过慢或多次失败时，可以联系客服。</p>
      )}
    </>
  )
}
