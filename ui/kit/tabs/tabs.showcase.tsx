/*
 * Shows the tabs in their variants: default, line and pill in both sizes, then a vertical rail
 * with icons. One list of names feeds both the tabs and the panels of a group, so each tab value
 * has its panel.
 */
import { BellIcon, PaletteIcon, SettingsIcon, UserCircleIcon } from '@/ui/kit/icons/icons'
import { Tabs, TabsContent, TabsList, TabsTrigger } from './tabs'

export const title = '标签页'

/**
 * Each name serves as React key and as tab value, so it must be unique, and the default value has
 * to be among them.
 */
const sections = ['释义', '例句', 'Collocations', '词根']
/**
 * The const assertion keeps every entry a pair; otherwise name and icon would both get the union
 * of the two types.
 */
const categories = [
  ['通用', SettingsIcon],
  ['显示', PaletteIcon],
  ['消息', BellIcon],
  ['我的账号', UserCircleIcon],
] as const

export default function TabsShowcase() {
  // Three variants by two sizes make six groups, each with its last tab disabled.
  return (
    <div className="flex flex-col gap-6">
      {(['default', 'line', 'pill'] as const).map((variant) => (
        <div key={variant} className="flex flex-wrap items-start gap-8">
          {(['default', 'sm'] as const).map((size) => (
            <Tabs key={size} defaultValue="例句">
              <TabsList variant={variant} size={size} aria-label="单词内容">
                {sections.map((section) => (
                  <TabsTrigger key={section} value={section} disabled={section === '词根'}>
                    {section}
                  </TabsTrigger>
                ))}
              </TabsList>
              {sections.map((section) => (
                <TabsContent key={section} value={section}>
                  {section}的内容
                </TabsContent>
              ))}
            </Tabs>
          ))}
        </div>
      ))}
      <Tabs orientation="vertical" defaultValue="通用" className="w-80">
        <TabsList variant="rail" aria-label="设置分类" className="w-36">
          {categories.map(([name, Icon]) => (
            <TabsTrigger key={name} value={name}>
              <Icon />
              {name}
            </TabsTrigger>
          ))}
        </TabsList>
        {categories.map(([name]) => (
          <TabsContent key={name} value={name}>
            {name}设置
          </TabsContent>
        ))}
      </Tabs>
    </div>
  )
}
