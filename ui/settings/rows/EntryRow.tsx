import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import type { RowState } from './row-state'
import { SavedStatus } from './SavedStatus'
import { SettingRow } from './SettingRow'

export interface EntryRowProps extends Pick<RowState<unknown>, 'saved' | 'onRetryRead'> {
  readonly entry: SettingsEntry
  readonly htmlFor?: string
  readonly labelAccessory?: ReactNode
  /** The control. */
  readonly children: ReactNode
}

/** The row of a setting that the search knows, in the words by which it is found. */
export function EntryRow({ entry, htmlFor, labelAccessory, saved, onRetryRead, children }: EntryRowProps) {
  return (
    <SettingRow
      label={entry.label}
      description={entry.description}
      htmlFor={htmlFor}
      labelAccessory={
        <>
          {labelAccessory}
          {saved !== undefined && <SavedStatus visible={saved} />}
        </>
      }
    >
      <div className="flex flex-col items-start">
        {children}
        {onRetryRead && (
          <Button
            variant="link"
            size="content"
            className="py-1"
            onClick={({ currentTarget }) => {
              // The button goes away; from its row the next Tab leads to the control.
              currentTarget.closest<HTMLElement>('[data-settings-row-label]')?.focus()
              onRetryRead()
            }}
          >
            读取失败，重试
          </Button>
        )}
      </div>
    </SettingRow>
  )
}
