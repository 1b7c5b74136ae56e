/*
 * Draws a row of buttons, each of which opens the markup popover in one state: loaded, loading,
 * failed, blocked, or with long content and navigation. A fixed adapter supplies the content
 * through a context provider. The table of states pairs each label with the props that differ from
 * the defaults, and its targets name the same strings as the adapter's keys, so a new sample word
 * needs an entry in both. Each button holds its own open state, apart from the others.
 */
import { useState } from 'react'
import { APIError } from '@/shared/contracts/failures/api-error'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { blockedStateForError } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { Button } from '@/ui/kit/buttons/Button'
import { Popover, PopoverTrigger } from '@/ui/kit/popups/popover'
import { sampleDeferral } from '@/ui/word/content/words.fixture'
import { decideWord } from '@/ui/word/detail/word-details.fixture'
import { type ContentExplorerAdapter, ContentExplorerAdapterProvider } from '@/ui/word/links/content-explorer'
import { exploredRoot, exploredWord, openedBy, sampleAdapter } from './explorer.fixture'
import { MarkupPopoverContent, type MarkupPopoverContentProps } from './MarkupPopoverContent'

export const title = '链接打开的浮窗'

const longWord = 'pneumonoultramicroscopicsilicovolcanoconiosis'
/**
 * The rejection exists as soon as the module loads, before a popover can ask for it. The empty
 * handler keeps it from being reported as unhandled. The original promise is returned, not the one
 * that catch gives, so whoever awaits it still gets the error.
 */
const failing = (error: Error) => {
  const failure = Promise.reject(error)
  failure.catch(() => {})
  return failure
}

/**
 * Built once outside the component, so that rendering again keeps the same promises. Those of
 * 'waiting' and 'de-' never settle, which keeps their content pending for as long as the page is
 * open.
 */
const adapter: ContentExplorerAdapter = {
  ...sampleAdapter({
    decide: exploredWord('decide', { ...decideWord, content_book_id: 'book' }),
    '-cid-': exploredRoot('-cid-', {
      meaning: '切；杀',
      memory_method: '剪刀 scissors 一开一合，切断犹豫就是 decide，切得刚好就是 precise。',
    }),
    act: exploredRoot('act', {
      root_type: 'base',
      meaning: '行动',
      memory_method: '演员 actor 在台上行动，re- 再来一次就是 react。',
      meta_word: {
        memory_markup: '',
        markup_links: [],
        definitions: 'v. 行动；扮演；起作用\nn. 行为；法案；（戏剧的）一幕；表演节目；装模作样',
        pronunciation: '/ækt/',
        audio_url: decideWord.audio_url,
      },
    }),
    waiting: new Promise(() => {}),
    'de-': new Promise(() => {}),
    lost: failing(new APIError('', 'SERVER_UNREACHABLE', 0)),
    closed: failing(new APIError('', 'BOOK_NOT_RELEASED', 403)),
    precise: exploredWord('precise', {
      definition_cn: 'adj. 精确的',
      pronunciation: '/prɪˈsaɪs/',
      content_book_id: null,
      content_deferral: sampleDeferral(),
    }),
    [longWord]: exploredWord(longWord, {
      definition_cn: 'n. 火山矽肺病',
      pronunciation: '/ˌnjuːmənəʊˌʌltrəˌmaɪkrəˈskɒpɪk/',
      audio_url: decideWord.audio_url,
      content_book_id: null,
    }),
    counterintuitively: exploredWord('counterintuitively', {
      definition_cn: 'adv. 有悖直觉地',
      pronunciation: '/ˌkaʊntərɪnˈtjuːɪtɪvli/',
      audio_url: decideWord.audio_url,
    }),
  }),
  // Where no blocked state belongs to the error, the falsy value itself is returned and no block
  // is drawn.
  renderAccessBlocked(error) {
    const state = blockedStateForError(normalizeError(error))
    return state && <BlockedStateBlock state={state} />
  },
  renderQuotaBlocked: renderBlockedStateFallback,
}

const chain = ['respect', 're-', 'reduce', 'introduction', 'decide']
/**
 * Only the last step is current: of the five in chain that is index 4, 'decide'.
 */
const breadcrumbOf = (titles: readonly string[]) =>
  titles.map((step, index) => ({ title: step, current: index === titles.length - 1, onNavigate: nothing }))
/**
 * Has to be set before popovers is built, because breadcrumbOf reads it when it is called there.
 */
const nothing = () => {}

const popovers: Readonly<Record<string, Partial<MarkupPopoverContentProps>>> = {
  单词: { target: openedBy('decide') },
  跳转到上限: {
    target: openedBy('decide'),
    breadcrumb: breadcrumbOf(chain),
    onBack: nothing,
    limitHintVisible: true,
  },
  词根: { target: openedBy('-cid-', 'root') },
  词基: { target: openedBy('act', 'base'), breadcrumb: breadcrumbOf(chain.slice(0, 4)), onBack: nothing },
  单词加载中: { target: openedBy('waiting') },
  前缀加载中: { target: openedBy('de-', 'prefix') },
  加载失败: { target: openedBy('lost') },
  打不开: { target: openedBy('closed') },
  内容暂限: { target: openedBy('precise') },
  较长的词: { target: openedBy('counterintuitively') },
  最长的词: { target: openedBy(longWord), onBack: nothing },
}

export default function PopoversShowcase() {
  return (
    <ContentExplorerAdapterProvider value={adapter}>
      <div className="flex flex-wrap gap-3">
        {Object.entries(popovers).map(([state, props]) => (
          <StatePopover key={state} state={state} {...props} />
        ))}
      </div>
    </ContentExplorerAdapterProvider>
  )
}

/**
 * The props of an entry are spread after the defaults, so its own target replaces 'decide'.
 * Trigger and content share one open state, and closing all closes just this popover.
 */
function StatePopover({ state, ...props }: Partial<MarkupPopoverContentProps> & { readonly state: string }) {
  const [open, setOpen] = useState(false)
  return (
    <Popover open={open} onOpenChange={setOpen}>
      <PopoverTrigger render={<Button variant="outline" />}>{state}</PopoverTrigger>
      <MarkupPopoverContent
        target={openedBy('decide')}
        layer="primary"
        anchor={undefined}
        positionSide="bottom"
        positionAlign="start"
        open={open}
        onOpenChange={setOpen}
        onCloseAll={() => setOpen(false)}
        {...props}
      />
    </Popover>
  )
}
