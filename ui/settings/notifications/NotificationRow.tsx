/*
 * Draws one notification as a card with a large button that opens it and, while it is unread, a
 * small one that just marks it. Opening an unread one marks it as well, before `onOpen` is told.
 * When the metadata holds a code with a known explanation, that explanation is drawn below and the
 * content text is left out. Whether it is read comes from the props alone, so after a mark the row
 * looks the same until the caller passes a new notification.
 */
import { useId } from 'react'
import { formatBusinessDateTime } from '@/ui/core/dates/date-texts'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { blockedStateForCode } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Button } from '@/ui/kit/buttons/Button'
import { Card } from '@/ui/kit/buttons/Card'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { CheckIcon, ClockIcon } from '@/ui/kit/icons/icons'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { AppNotification } from './notification'
import { notificationLook } from './notification-looks'

interface NotificationRowProps {
  readonly notification: AppNotification
  /**
   * Undefined is spelled out because the list hands on its own optional callbacks as they are.
   */
  readonly onMarkAsRead?: ((id: string) => void) | undefined
  readonly onOpen?: ((notification: AppNotification) => void) | undefined
}

/** A notification may stand for a refusal that the learner met, and then explains it. */
function refusalBehind({ metadata }: AppNotification) {
  // The metadata may hold anything, so the code is used only if it is a string. For a code without
  // an explanation the row keeps its ordinary text. The metadata goes along as detail, such as the
  // number to quote in an appeal.
  return typeof metadata?.code === 'string' ? blockedStateForCode(metadata.code, { detail: metadata }) : null
}

/** The button goes with its mark: the keyboard goes on to the next one, or stays with the notification. */
function passFocusOn(markButton: HTMLElement): void {
  // Relies on `Card` carrying this slot name and on the cards being direct neighbours in the list.
  const row = markButton.closest('[data-slot=card]')
  // Looks at the very next card and no further. As unread rows come first, a next card without a
  // mark means that no unread one follows.
  const next = row?.nextElementSibling?.querySelector<HTMLElement>('[data-marks-read]')
  // The first button in the card is the one that opens it, and that one stays after the mark.
  const toFocus = next ?? row?.querySelector('button')
  toFocus?.focus()
}

export function NotificationRow({ notification, onMarkAsRead, onOpen }: NotificationRowProps) {
  const { id, type, title, content, isRead, createdAt } = notification
  // The label of the opening button replaces its inner text for screen readers, so kind, text and
  // time are tied to it again as its description.
  const textId = useId()
  const { icon: Icon, toneClass, badge } = notificationLook(type.code)
  const refusal = refusalBehind(notification)

  function open(): void {
    // One that is already read is opened without a second mark being sent.
    if (!isRead) onMarkAsRead?.(id)
    onOpen?.(notification)
  }

  // The two buttons stand side by side, since HTML allows no button inside another.
  return (
    <Card size="sm" className="gap-0 py-0">
      <div className="flex items-start">
        <button
          type="button"
          aria-label={`打开通知：${title}`}
          aria-describedby={textId}
          onClick={open}
          onKeyDown={ignoreHeldEnter}
          className="flex min-w-0 flex-1 items-start gap-3 rounded-lg p-(--card-spacing) text-start outline-none transition-colors duration-(--motion-duration-fast) hover:bg-accent focus-visible:ring-2 focus-visible:ring-ring focus-visible:ring-inset"
        >
          <span
            className={mergeClassNames(
              'flex size-10 shrink-0 items-center justify-center rounded-full',
              toneClass,
            )}
          >
            <Icon className="size-5" />
          </span>
          <span id={textId} className="flex min-w-0 flex-1 flex-col gap-1">
            <span className="flex flex-wrap items-center gap-x-2 gap-y-1">
              <SubsectionTitle className={mergeClassNames('min-w-0 wrap-anywhere', isRead && 'font-medium')}>
                {title}
              </SubsectionTitle>
              <Badge variant={badge} size="sm">
                {type.name || '系统'}
              </Badge>
            </span>
            {!refusal && content && (
              <span className="line-clamp-2 text-body text-muted-foreground wrap-anywhere">{content}</span>
            )}
            <span className="flex items-center gap-1 text-caption text-muted-foreground tabular-nums">
              <ClockIcon className="size-icon-sm" />
              {formatBusinessDateTime(createdAt, { recent: true })}
              {!isRead && <span className="ms-1 font-medium text-(--readable-link)">未读</span>}
            </span>
          </span>
        </button>
        {!isRead && (
          <Button
            variant="ghost"
            size="icon-sm"
            data-marks-read=""
            aria-label={`标记已读：${title}`}
            onClick={({ currentTarget }) => {
              // The focus moves on within the same click, while this button is still in its card
              // and the next one can be found from it.
              onMarkAsRead?.(id)
              passFocusOn(currentTarget)
            }}
            onKeyDown={ignoreHeldEnter}
            className="m-2"
          >
            <CheckIcon />
          </Button>
        )}
      </div>
      {refusal && (
        <div className="border-t p-(--card-spacing)">
          <BlockedStateBlock state={refusal} showTitle={false} />
        </div>
      )}
    </Card>
  )
}
