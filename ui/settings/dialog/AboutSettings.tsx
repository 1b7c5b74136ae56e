/*
 * Draws the about pane: the version with its release note, the update check, a row on the
 * operating system and the export of diagnostics. The hooks hold the state and the words; the pane
 * decides what is drawn. The note button needs a built-in note for the version, the system row
 * needs support to be ending, and the export group needs a place where exporting is possible.
 */
import { FALLBACK_APP_VERSION } from '@/ui/core/desktop/app-version'
import { useAppVersion } from '@/ui/core/desktop/use-app-version'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useExportDiagnostics } from '@/ui/settings/checks/use-export-diagnostics'
import { useManualUpdateCheck } from '@/ui/settings/checks/use-manual-update-check'
import { ABOUT_SETTINGS_ENTRIES } from '@/ui/settings/entries/other-entries'
import { builtInReleaseNotes } from '@/ui/settings/release-notes/built-in-notes'
import { openChangelog } from '@/ui/settings/release-notes/open-changelog'
import { findReleaseNote } from '@/ui/settings/release-notes/release-note'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { osSupportNoticeText, useOsSupportNotice } from './os-support-notice'

export function AboutSettings() {
  const { version: versionEntry, updateCheck, diagnostics } = ABOUT_SETTINGS_ENTRIES
  // The fallback is shown for as long as the hook gives no version, and the release note is looked
  // up with the same value.
  const version = useAppVersion() ?? FALLBACK_APP_VERSION
  // check goes to its button as onAction, promise and all, so a rejection reaches the button. The
  // message goes into a live region that is drawn even while it is empty.
  const { canCheck, check, message } = useManualUpdateCheck()
  // Here the button gets a pending flag instead of a promise. While the message is empty, the
  // description of the entry takes its place.
  const { canExport, exportDiagnostics, pending, message: exportMessage, failed } = useExportDiagnostics()
  const osSupport = useOsSupportNotice()
  // Only the kind 'ending' carries what the text is built from, so the test narrows the type too.
  // For other kinds osNotice is null and the row is left out.
  const osNotice = osSupport.kind === 'ending' ? osSupportNoticeText(osSupport) : null

  return (
    <>
      <SectionTitle>岚帆</SectionTitle>
      <SettingsGroup title={versionEntry.group}>
        <SettingRow label={versionEntry.label}>
          <span className="text-control tabular-nums">v{version}</span>
          {findReleaseNote(builtInReleaseNotes, version) && (
            <Button variant="link" size="content" onClick={() => openChangelog(version)}>
              查看本版更新
            </Button>
          )}
        </SettingRow>
        <SettingRow
          label={updateCheck.label}
          description={<span aria-live="polite">{message}</span>}
          // High enough for the message, so that its coming and going moves nothing below.
          className="min-h-17"
        >
          <LoadingButton variant="outline" disabled={!canCheck} onAction={check}>
            {updateCheck.label}
          </LoadingButton>
        </SettingRow>
        {osNotice && (
          <SettingRow label={osNotice.aboutLabel} description={osNotice.aboutDescription} indexed={false}>
            <span className="text-control">{osNotice.aboutValue}</span>
          </SettingRow>
        )}
      </SettingsGroup>

      {canExport && (
        <SettingsGroup title={diagnostics.group}>
          <SettingRow
            label={diagnostics.label}
            description={
              <span aria-live="polite" className={mergeClassNames(failed && 'text-(--readable-destructive)')}>
                {exportMessage || diagnostics.description}
              </span>
            }
          >
            <LoadingButton variant="outline" pending={pending} onClick={exportDiagnostics}>
              导出
            </LoadingButton>
          </SettingRow>
        </SettingsGroup>
      )}
    </>
  )
}
