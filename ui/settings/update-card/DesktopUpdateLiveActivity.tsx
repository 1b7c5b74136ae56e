/*
 * Joins what useUpdateStatuses and useLaunch report into one card and shows it in a LiveActivity.
 * updateCardState picks the card, presentCard fits the stored presentation to it, and expanding,
 * collapsing and dismissing are written back to that presentation. Answers from the desktop bridge
 * go to takeAnswer. Without a card the activity is closed.
 */
import { useEffect, useMemo, useState } from 'react'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { hasSupportQr, useSupportContact } from '@/ui/kit/blocked-states/support-contact'
import { canDismiss, firstPresentation, presentCard } from './card-presentation'
import { LiveActivity } from './LiveActivity'
import { SupportHelp } from './SupportHelp'
import { UpdateCardContent } from './UpdateCardContent'
import { updateCardState } from './update-card-state'
import { pillText } from './update-card-texts'
import { useLaunch } from './use-launch'
import { useUpdateStatuses } from './use-update-statuses'

/** Tells of updates in the corner of the window, and greets after one and on the first start of all. */
export function DesktopUpdateLiveActivity() {
  const bridge = getDesktopBridge()
  const { latest, status, takeAnswer } = useUpdateStatuses()
  const { version, kind, closeMessage } = useLaunch()
  const { contact } = useSupportContact(bridge !== null)
  const card = useMemo(() => updateCardState(status, kind, version), [status, kind, version])

  const [earlier, setPresentation] = useState(firstPresentation)
  const presentation = card ? presentCard(earlier, card) : earlier
  // Set during the render, so React renders again before the children see the earlier state.
  // presentCard has to return the same object when nothing has changed, or the renders would never
  // come to rest.
  if (presentation !== earlier) setPresentation(presentation)

  const [isHelpOpen, setIsHelpOpen] = useState(false)
  useEffect(() => {
    // A download's progress and a further error leave the opened help as it is; any other status
    // closes it.
    if (latest && latest.status !== 'downloading' && latest.status !== 'error') setIsHelpOpen(false)
  }, [latest])

  function changeExpanded(isExpanded: boolean) {
    // Only collapsing records the version; expanding keeps the one recorded before.
    setPresentation({ ...presentation, isExpanded, ...(!isExpanded && { collapsedVersion: card?.version }) })
  }

  function dismiss() {
    setPresentation({ ...presentation, isDismissed: true })
    // Dismissing an error hides the card but doesn't close the launch message.
    if (card?.kind !== 'error') closeMessage()
  }

  async function startDownload() {
    if (typeof bridge?.startDownload === 'function') takeAnswer(await bridge.startDownload())
  }

  async function checkAgain() {
    if (typeof bridge?.checkForUpdates !== 'function') return
    const found = await bridge.checkForUpdates()
    // Taken before the throw, so that an answer with an error is passed on as well; the throw then
    // makes the promise fail for whoever awaits the check.
    takeAnswer(found)
    if (found.status === 'error') throw new Error(found.error?.message)
  }

  const isDismissible = card !== undefined && canDismiss(card)
  return (
    <LiveActivity
      // What can't be dismissed is never hidden by an earlier dismissal.
      open={card !== undefined && !(isDismissible && presentation.isDismissed)}
      expanded={presentation.isExpanded}
      onExpandedChange={changeExpanded}
      label="应用更新"
      news={presentation.presented}
      collapseLabel="收起更新提示"
      onDismiss={isDismissible ? dismiss : undefined}
      dismissLabel="关闭更新提示"
      compact={
        card && <span aria-live={card.kind === 'downloading' ? 'off' : undefined}>{pillText(card)}</span>
      }
    >
      {card && (
        <UpdateCardContent
          card={card}
          startDownload={startDownload}
          checkAgain={checkAgain}
          helpFor={(reason) =>
            hasSupportQr(contact) && (
              <SupportHelp reason={reason} contact={contact} open={isHelpOpen} onOpenChange={setIsHelpOpen} />
            )
          }
        />
      )}
    </LiveActivity>
  )
}
