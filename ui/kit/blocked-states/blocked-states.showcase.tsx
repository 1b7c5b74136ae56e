/*
 * Shows blocked states without a server: four as blocks in a grid, and three behind buttons that
 * open them in one shared dialog. The support contact comes from query clients filled in advance.
 * An inner provider gives the PLATFORM_BAN block a client whose contact is disabled, while the
 * rest use the outer one. The handlers do nothing, apart from a retry that takes time.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useState } from 'react'
import type { SupportContact } from '@/shared/contracts/account/settings'
import { Button } from '@/ui/kit/buttons/Button'
import { BlockedStateBlock } from './BlockedStateBlock'
import { BlockedStateDialog } from './BlockedStateDialog'
import type { BlockedStateHandlers } from './blocked-state-handlers'
import { blockedStateOrForbidden } from './blocked-states-by-code'
import { supportContactQueryOptions } from './support-contact'

export const title = '内容打不开时'

/**
 * Drawn inline, so the picture needs no request. The 9-unit view box at a width of 450 makes each
 * unit 50 pixels.
 */
const code = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9" width="450" height="450"><path d="M1 1h3v3h-3zM5 1h1v2h-1zM7 1h1v1h-1zM1 5h2v1h-2zM4 5h1v3h-1zM6 4h2v1h-2zM6 6h1v1h-1zM7 7h1v1h-1zM1 7h1v1h-1z"/></svg>`

/**
 * `contact` is spread last and overrides the defaults. With `enabled: false` the address stays in
 * the cache, but supportQrUrl checks `enabled` first and returns null.
 */
function clientWith(contact: Partial<SupportContact>): QueryClient {
  const client = new QueryClient()
  client.setQueryData<SupportContact>(supportContactQueryOptions().queryKey, {
    customer_service_qr_url: `data:image/svg+xml,${encodeURIComponent(code)}`,
    enabled: true,
    fallback_message: '',
    updated_at: null,
    ...contact,
  })
  return client
}
/**
 * Both clients are made once, outside the component; made during render, they would be replaced
 * whenever the dialog opens or closes.
 */
const reachable = clientWith({})
const withoutCode = clientWith({ enabled: false })

/**
 * There is no `onAcknowledge`, as none of the codes drawn here asks for that action.
 */
const handlers: BlockedStateHandlers = {
  onSelectBook: () => {},
  // Settles after 900 ms, so a button that waits for its handler can be seen at work.
  onRetry: () => new Promise((resolve) => setTimeout(resolve, 900)),
  onGoLogin: () => {},
  exportDiagnostics: {
    canExport: true,
    exportDiagnostics: () => {},
    pending: false,
    message: '诊断文件已保存',
    failed: false,
  },
}

/**
 * Passed to three blocks, but only the CONTENT_ACCESS_SUSPENDED rule reads a detail; the other two
 * ignore it.
 */
const suspended = { resume_at: '2027-03-05T06:05:00Z', appeal_code: '7K2M9QXA41BD' }

export default function BlockedStatesShowcase() {
  // Both `open` and `state` follow from this value, so the dialog loses its state at the moment it
  // is told to close.
  const [openCode, setOpenCode] = useState<string | null>(null)
  return (
    <QueryClientProvider client={reachable}>
      <div className="grid grid-cols-2 gap-4">
        {['BOOK_NOT_RELEASED', 'SIGNATURE_MODULE_UNAVAILABLE', 'CONTENT_ACCESS_SUSPENDED'].map((code) => (
          <div key={code} className="workspace-panel p-4">
            <BlockedStateBlock
              {...handlers}
              state={blockedStateOrForbidden(code, { detail: suspended })}
              onDismiss={() => {}}
            />
          </div>
        ))}
        <div className="workspace-panel p-4">
          <QueryClientProvider client={withoutCode}>
            <BlockedStateBlock state={blockedStateOrForbidden('PLATFORM_BAN')} />
          </QueryClientProvider>
        </div>
      </div>
      <div className="mt-4 flex gap-2">
        {['SERVER_UNREACHABLE', 'BOOK_NOT_RELEASED', 'PLATFORM_BAN'].map((code) => (
          <Button key={code} variant="outline" onClick={() => setOpenCode(code)}>
            {code}
          </Button>
        ))}
      </div>
      <BlockedStateDialog
        {...handlers}
        open={openCode !== null}
        state={openCode ? blockedStateOrForbidden(openCode, { bookName: '雅思核心' }) : null}
        onOpenChange={() => setOpenCode(null)}
      />
    </QueryClientProvider>
  )
}
