import { useNoteHostContext } from './note-host-context'

const texts = {
  draft: {
    actionLabel: '继续编辑笔记',
    tooltipLabel: '继续编辑笔记',
    ariaLabel: '继续编辑笔记（有未保存的修改）',
  },
  local: {
    actionLabel: '笔记',
    tooltipLabel: '笔记（还没保存到服务器）',
    ariaLabel: '查看笔记（还没保存到服务器）',
  },
  none: { actionLabel: '写笔记', tooltipLabel: '写笔记', ariaLabel: '写笔记' },
  note: { actionLabel: '笔记', tooltipLabel: '笔记', ariaLabel: '查看笔记' },
} as const

/** What a button or menu item says that opens the note around it; null where there is nothing to open. */
export function useNoteEntry() {
  const host = useNoteHostContext()
  if (!host?.available.canView) return null
  const { category, unsavedDraft, showMark } = host.available
  const localOnly = category === 'G2'
  let kind: keyof typeof texts = 'note'
  if (unsavedDraft) kind = 'draft'
  else if (localOnly) kind = 'local'
  else if (category === 'G6') kind = 'none'
  return { host, hasNote: showMark, localOnly, ...texts[kind] }
}
