/*
 * Shows two small sidebars side by side, one for each way of collapsing. Each frame plays the
 * caller's part for its provider: it keeps the open flag, the width and the active entry in local
 * state, so that neither frame changes the other's and nothing is stored beyond the page.
 */
import { useState } from 'react'
import { BookOpenIcon, HomeIcon, UserCircleIcon } from '@/ui/kit/icons/icons'
import { Sidebar } from './Sidebar'
import { SidebarContent } from './SidebarContent'
import { SidebarFooter } from './SidebarFooter'
import { SidebarInset } from './SidebarInset'
import { SidebarMenu } from './SidebarMenu'
import { SidebarMenuButton, sidebarLabelClass } from './SidebarMenuButton'
import { SidebarMenuItem } from './SidebarMenuItem'
import { SidebarProvider } from './SidebarProvider'
import { SidebarTrigger } from './SidebarTrigger'

export const title = '侧栏'

/**
 * The label is also the React key and the mark of the active entry, so it has to be unique.
 */
const entries = [
  { label: '首页', icon: HomeIcon },
  { label: '词书计划', icon: BookOpenIcon },
]

export default function SidebarShowcase() {
  return (
    <div className="grid grid-cols-2 gap-4">
      <Frame collapsible="offcanvas" />
      <Frame collapsible="icon" />
    </div>
  )
}

/**
 * The two frames differ only in `collapsible`, which decides what `Sidebar` does when `open` turns
 * false.
 */
function Frame({ collapsible }: { readonly collapsible: 'offcanvas' | 'icon' }) {
  const [open, setOpen] = useState(true)
  // Null gives the default width until a commit puts a clamped number here. This takes effect only
  // because the provider below is compact.
  const [width, setWidth] = useState<number | null>(null)
  // Has to equal one of the labels in `entries`; otherwise no entry starts out active.
  const [active, setActive] = useState('首页')
  return (
    // The sidebar has a fixed position in the window. A transform, even by nothing, makes it fixed in this box.
    <div className="h-64 translate-x-0 overflow-hidden rounded-lg border">
      <SidebarProvider
        size="compact"
        open={open}
        onOpenChange={setOpen}
        widthMemory={{ width, onCommit: setWidth }}
        className="h-full"
      >
        <Sidebar variant="inset" collapsible={collapsible}>
          <SidebarContent>
            <SidebarMenu>
              {entries.map(({ label, icon: Icon }) => (
                <SidebarMenuItem key={label}>
                  <SidebarMenuButton
                    isActive={label === active}
                    tooltip={label}
                    onClick={() => setActive(label)}
                  >
                    <Icon filled={label === active} />
                    <span className={sidebarLabelClass}>{label}</span>
                  </SidebarMenuButton>
                </SidebarMenuItem>
              ))}
            </SidebarMenu>
          </SidebarContent>
          <SidebarFooter>
            <SidebarMenuButton>
              <UserCircleIcon />
              <span className={sidebarLabelClass}>我的账号</span>
            </SidebarMenuButton>
          </SidebarFooter>
        </Sidebar>
        <SidebarInset frameless className="items-start p-2">
          <SidebarTrigger />
        </SidebarInset>
      </SidebarProvider>
    </div>
  )
}
